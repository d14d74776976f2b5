namespace Kestrova;

/// <summary>Whether a calendar gives one reward a day, or all of them one after the other.</summary>
public enum DispatchType { WAIT_TO_COLLECT, CONTINOUS }
