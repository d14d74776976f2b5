namespace Kestrova;

/// <summary>A screen that starts over when it is asked for while it is already there.</summary>
public interface IRestartablePanel
{
    void RestartPanel();
}
