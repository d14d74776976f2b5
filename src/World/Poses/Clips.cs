namespace Kestrova.World;

/// <summary>The names of all clips that people have.</summary>
public static class Clips
{
    // With a weapon in both hands.
    public const string Idle = "Idle";
    public const string Walk = "Walk";
    public const string Run = "Run";
    public const string Aim = "Aim";
    public const string AimWalk = "AimWalk";
    public const string AimRun = "AimRun";
    public const string Kneel = "Kneel";
    public const string AimRocketLauncher = "AimRocketLauncher";
    public const string AimRocketLauncherWalk = "AimRocketLauncherWalk";
    public const string HandsUp = "HandsUp";
    public const string Throw = "Throw";
    public const string Alert = "Alert";
    public const string LookAround = "LookAround";

    /// <summary>Waits behind something that stops shots. <see cref="Kneel"/> fires over it.</summary>
    public const string Cover = "Cover";

    // From the chest up, over any of the above that stands or moves.
    public const string Fire = "Fire";

    /// <summary>Fires a rocket launcher on the shoulder.</summary>
    public const string FireRocketLauncher = "FireRocketLauncher";

    public const string Reload = "Reload";

    // With the whole body again: getting out, hurt or afraid.

    /// <summary>Jumps down from a truck or out of a hatch. Begins 1 m behind the place where the person stands at the end.</summary>
    public const string JumpOut = "JumpOut";

    /// <summary>Steps out of a door. Begins 1 m behind the place where the person stands at the end.</summary>
    public const string StepOut = "StepOut";

    /// <summary>Walks and drags a wounded person who plays <see cref="Dragged"/> on the same spot.</summary>
    public const string Drag = "Drag";

    /// <summary>Lies wounded, and is dragged by a person who plays <see cref="Drag"/>.</summary>
    public const string Dragged = "Dragged";

    public const string HitLeft = "HitLeft";
    public const string HitRight = "HitRight";
    public const string Stumble = "Stumble";
    public const string FallBack = "FallBack";
    public const string FallForward = "FallForward";
    public const string FallSideways = "FallSideways";
    public const string Crumple = "Crumple";
    public const string Blown = "Blown";
    public const string Wounded = "Wounded";
    public const string Limp = "Limp";
    public const string PanicRun = "PanicRun";
    public const string PanicDuck = "PanicDuck";
    public const string Flee = "Flee";
    public const string Dive = "Dive";

    // With free hands, at work, or with a crate.
    public const string Stand = "Stand";
    public const string Stroll = "Stroll";
    public const string Jog = "Jog";
    public const string CarryWalk = "CarryWalk";
    public const string CarryRun = "CarryRun";
    public const string WorkStart = "WorkStart";
    public const string Work = "Work";
    public const string WorkEnd = "WorkEnd";
    public const string PutDown = "PutDown";

    // The infected.
    public const string Sway = "Sway";
    public const string Lurch = "Lurch";
    public const string Hobble = "Hobble";
    public const string Sprint = "Sprint";
    public const string Claw = "Claw";
    public const string BecomeInfected = "BecomeInfected";
    public const string SmashStart = "SmashStart";
    public const string Smash = "Smash";
    public const string SmashEnd = "SmashEnd";
}
