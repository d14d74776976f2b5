namespace Kestrova;

/// <summary>How the player comes by a drone or a weapon. None: the shop sells it.</summary>
public enum PuchaseCategory
{
    None, Reward, PreRegistration,

    /// <summary>Nothing in the game uses this value.</summary>
    SubScriptionReward,

    /// <summary>Nothing in the game uses this value.</summary>
    SubScriptionOnly,
}
