namespace Kestrova;

/// <summary>How the player comes by a drone or a weapon. None: the shop sells it.</summary>
public enum PuchaseCategory { None, Reward, PreRegistration, SubScriptionReward, SubScriptionOnly }
