namespace Kestrova;

/// How the progress towards a goal is shown. DND hides it.
public enum DisplayType { None, DND, CountDown, DisplayPoints }
