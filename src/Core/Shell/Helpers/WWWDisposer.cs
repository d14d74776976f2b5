namespace Kestrova;

/// <summary>Nothing in the game uses this. Keeps abandoned requests until they have ended, so that they still reach the server. Their replies are dropped.</summary>
public sealed class WWWDisposer : Component
{
    const string ObjectName = "_wwwDisposer";

    readonly List<WebRequest> m_wwwsToDispose = [];

    public static WWWDisposer GetDisposer() =>
        Scene.FindByPath(ObjectName)?.Get<WWWDisposer>() ?? new SceneObject(ObjectName).Add<WWWDisposer>();

    public void AddWWWToDispose(WebRequest _toDispose) => m_wwwsToDispose.Add(_toDispose);

    protected override void OnCreated() => Owner.KeepAcrossScenes();
    protected override void OnFrame() => m_wwwsToDispose.RemoveAll(request => request.HasEnded);
}
