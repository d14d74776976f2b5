namespace Engine;

/// <summary>Notes that reach players outside the window, while they do something else.</summary>
public interface ISystemNotifications
{
    /// <summary>False when the system can't show any.</summary>
    bool Show(string title, string text, Picture? picture);

    /// <summary>Takes away notes that still stand there.</summary>
    void Clear();
}
