namespace Kestrova.World;

/// <summary>
/// The rigid parts of a person. Models look along +Z, so their left is +X. The lower part of a limb follows its upper part here, so that
/// bone + 1 finds it.
/// </summary>
public enum Bone
{
    Hips, Chest, Head,
    RightArm, RightForearm, LeftArm, LeftForearm,
    RightThigh, RightShin, LeftThigh, LeftShin,
    Weapon,
    RightFoot, LeftFoot,
}
