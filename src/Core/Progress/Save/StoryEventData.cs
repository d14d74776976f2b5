namespace Kestrova;

/// <summary>Where a mission or an event of the story stands.</summary>
public sealed class StoryEventData : BasePlayerData
{
    public EStoryProgress status;

    /// <summary>The player has seen its story.</summary>
    public bool visited;

    public StoryEventData() { }
    public StoryEventData(string pk) => this.pk = pk;

    public bool IsLocked => status == EStoryProgress.Locked;
    public bool IsJustUnlocked => status == EStoryProgress.JustUnlocked;
    public bool IsUnlockedJustUnlock => status is EStoryProgress.JustUnlocked or EStoryProgress.Unlocked;
    public bool IsJustCompleted => status == EStoryProgress.JustCompleted;
    public bool IsCompleted => status > EStoryProgress.Unlocked;
}
