namespace Kestrova;

/// <summary>How the progress towards a goal is shown. DND hides it.</summary>
public enum DisplayType { None, DND, CountDown, DisplayPoints }
