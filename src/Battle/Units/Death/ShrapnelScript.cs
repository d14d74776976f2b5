namespace Kestrova;

/// <summary>Nothing in the game uses this. The debris of something destroyed: it flies apart, lies about for a while and sinks into the ground.</summary>
public sealed class ShrapnelScript : Component
{
    const float CleanUpDelay = 6;
    const float SinkDuration = 2.5f;

    public List<ShrapInfo> m_ShrapnelList = [];

    protected override void OnCreated() => Push();
    protected override void OnDisabled() => CancelCalls();

    void Push() => m_ShrapnelList.ForEach(piece => piece.Push(Game.Current.Random));

    [Message] void OnSpawnedBy(SceneObject spawner)
    {
        foreach (var piece in m_ShrapnelList)
        {
            piece.SetSolid(true);
            piece.Wake();
        }

        Push();
        After(CleanUpDelay, StartCleanUp);
    }

    void StartCleanUp()
    {
        m_ShrapnelList.ForEach(piece => piece.SetSolid(false));
        After(SinkDuration, FinishCleanUp);
    }

    /// <summary>Puts the pieces back, so that the next explosion finds them whole.</summary>
    void FinishCleanUp()
    {
        m_ShrapnelList.ForEach(piece => piece.PutBack(Owner));
        Owner.Active = false;
    }
}
