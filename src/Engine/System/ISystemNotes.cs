namespace Engine;

/// Notes that reach players outside the window, while they do something else.
public interface ISystemNotes
{
    /// False when the system can't show any.
    bool Show(string title, string text, Picture? picture);

    /// Takes away notes that still stand there.
    void Clear();
}
