namespace Kestrova.World;

/// <summary>The rigid parts of a person. Models look along +Z, so their left is +X.</summary>
public enum Bone
{
    Hips, Chest, Head,
    RightArm, RightForearm, LeftArm, LeftForearm,
    RightThigh, RightShin, LeftThigh, LeftShin,
    Weapon,
    RightFoot, LeftFoot,
}
