namespace Kestrova;

public enum AchievementType { None, Achievement, Challenge, Objective }
