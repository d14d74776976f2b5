namespace Kestrova;

/// A screen that starts over when it is asked for while it is already there.
public interface IRestartablePanel
{
    void RestartPanel();
}
