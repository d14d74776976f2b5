namespace Kestrova;

/// <summary>The loading prompt: says what is going on while the game can't be used.</summary>
[InitializedAtStart]
public sealed class GenericPendingMessage : Component
{
    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + RUDID_PanelManager.LoadingPromptName, o =>
        o.Add<GenericPendingMessage>().m_messageText = o.WaitingScreen(""));

    Text m_messageText = null!;

    /// <summary>The message is a key.</summary>
    public void SetMessage(string message) => m_messageText.Value = message;
}
