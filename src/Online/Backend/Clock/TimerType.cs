namespace Brevix;

public enum TimerType { TIMER_UNKNOWN, TIMER_ONE_SHOT, TIMER_PERIODIC }
