namespace Kestrova;

/// Whether a calendar gives one reward a day, or all of them one after the other.
public enum DispatchType { WAIT_TO_COLLECT, CONTINOUS }
