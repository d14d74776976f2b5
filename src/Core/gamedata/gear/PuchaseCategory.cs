namespace Kestrova;

/// How the player comes by a drone or a weapon. None: the shop sells it.
public enum PuchaseCategory { None, Reward, PreRegistration, SubScriptionReward, SubScriptionOnly }
