namespace Kestrova;

/// <summary>Nothing in the game uses this. Places on a screen. The names are those that layouts write.</summary>
public enum AnchorsEnum
{
    UppewrLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight, None,
}
