namespace HVPlugins;

/// The platform code that services know. This game is an Android player to them.
public enum Plateform { None, Android, IOS, Amazon, TVOS_IOS, TIZEN }

public static class PlateformFamily
{
    public static bool IsAndroidFamily(this Plateform platform) =>
        platform is Plateform.Android or Plateform.Amazon or Plateform.TIZEN;
}
