namespace Kestrova;

/// <summary>The names of a unit's animation clips. Where a unit has none, the previous clip goes on.</summary>
public sealed partial class AISoldierControllerScript
{
    public string? m_IdleClip;
    public string? m_WalkClip;
    public string? m_RunClip;
    public string? m_CombatIdleClip;
    public string? m_CombatWalkClip;
    public string? m_CombatRunClip;

    /// <summary>Moves only what is above the chest, over another clip.</summary>
    public string? m_CombatAttackClip;

    /// <summary>Moves only what is above the chest, over another clip.</summary>
    public string? m_CombatReloadClip;

    /// <summary>Reactions to a hit during <see cref="m_CombatWalkClip"/>.</summary>
    public string[] m_ConbatWalkReaction = [];

    /// <summary>Reactions to a hit during <see cref="m_CombatRunClip"/>.</summary>
    public string[] m_ConbatRunReaction = [];

    /// <summary>Reactions to a hit during <see cref="m_RunClip"/>.</summary>
    public string[] m_RunReaction = [];

    /// <summary>Reactions to a hit during <see cref="m_WalkClip"/>.</summary>
    public string[] m_walkReaction = [];

    public string[] m_DeathClip = [];
    public string[] m_DeathClipForPlayerWeapon = [];
    public string[] m_panicClip = [];

    /// <summary>Plays when an explosion throws the unit.</summary>
    public string? m_ThrownClip;

    public string? m_InfectionClip;
    public string? m_AlertAlliesClip;
    public string? m_ThrowObjectClip;
    public string? m_SurrenderClip;

    /// <summary>Plays when something distracts the unit: it looks around.</summary>
    public string? m_DistractInitClip;

    /// <summary>Plays when the unit begins to collect a resource.</summary>
    public string? m_GatheringEntryClip;
    public string? m_GatheringIdleClip;
    public string? m_GatheringExitClip;

    /// <summary>Plays when the unit puts down the crate that it carries.</summary>
    public string? m_DropEntryClip;

    /// <summary>This and <see cref="m_NormalRun"/> replace <see cref="m_WalkClip"/> and <see cref="m_RunClip"/> once the unit has put its box down.</summary>
    public string? m_NormalWalk;
    public string? m_NormalRun;
    public string? m_WithBoxWalk;
    public string? m_WithBoxRun;

    /// <summary>Plays when the unit begins to smash a vehicle.</summary>
    public string? m_WreckerEntryClip;
    public string? m_WreckerLoopClip;
    public string? m_WreckerExitClip;

    static string? PickRandom(string[] clips) => clips.Length == 0 ? null : clips[Game.Current.Random.Next(clips.Length)];

    public float LengthOf(string? clip) => clip is null ? 0 : GetAnimation?.Length(clip) ?? 0;
}
