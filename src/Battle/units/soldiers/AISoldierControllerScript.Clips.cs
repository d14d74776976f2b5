namespace Kestrova;

/// The names of the clips that a unit has for what it does. It goes on without those that it doesn't have.
public sealed partial class AISoldierControllerScript
{
    public string? m_IdleClip, m_WalkClip, m_RunClip, m_CombatIdleClip, m_CombatWalkClip, m_CombatRunClip;

    /// These move only what is above the chest, over another clip.
    public string? m_CombatAttackClip, m_CombatReloadClip;

    /// Reactions to a hit while the unit plays the clip of that name.
    public string[] m_ConbatWalkReaction = [], m_ConbatRunReaction = [], m_RunReaction = [], m_walkReaction = [];

    public string[] m_DeathClip = [], m_DeathClipForPlayerWeapon = [], m_panicClip = [];

    /// Plays when an explosion throws the unit.
    public string? m_ThrownClip;

    public string? m_InfectionClip, m_DistractInitClip, m_AlertAlliesClip, m_ThrowObjectClip, m_YieldClip;
    public string? m_GatheringEntryClip, m_GatheringIdleClip, m_GatheringExitClip, m_DropEntryClip;
    public string? m_NormalWalk, m_NormalRun, m_WithBoxWalk, m_WithBoxRun;
    public string? m_WreckerEntryClip, m_WreckerLoopClip, m_WreckerExitClip;

    static string? Any(string[] clips) => clips.Length == 0 ? null : clips[Game.Current.Random.Next(clips.Length)];

    public float LengthOf(string? clip) => clip is null ? 0 : GetAnimation?.Length(clip) ?? 0;
}
