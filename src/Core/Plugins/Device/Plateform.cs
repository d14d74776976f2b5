namespace HVPlugins;

/// <summary>The platform code that services know. This game is an Android player to them.</summary>
public enum Plateform { None, Android, IOS, Amazon, TVOS_IOS, TIZEN }
