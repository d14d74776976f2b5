namespace Kestrova;

/// <summary>Nothing in the game uses this. A place whose people stand still until a shot or a blast comes near.</summary>
public sealed class AIPanicArea : PanicTrigger
{
    public bool deactivateTargetSelection;
    public List<SceneObject> m_PanicCharacterList = [];

    List<StructPanicData> m_PanicDataList = [];

    protected override void OnStarted()
    {
        m_PanicDataList = [.. m_PanicCharacterList.Select(person => new StructPanicData(person))];
        m_PanicDataList.ForEach(person => person.StayPut());
    }

    protected override void Panic() => m_PanicDataList.ForEach(person => person.Panic(deactivateTargetSelection));
}
