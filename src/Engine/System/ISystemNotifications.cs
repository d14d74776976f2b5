namespace Engine;

/// <summary>Notifications of the system, which players see while they do something else.</summary>
public interface ISystemNotifications
{
    /// <summary>False when the system can't show any.</summary>
    bool Show(string title, string text, Picture? picture);

    /// <summary>Removes the notifications that still stand there.</summary>
    void Clear();
}
