namespace Engine;

/// <summary>Is drawn on its way from where its object stood at the end of one frame to where it stands at the end of the next.</summary>
interface IInterpolated
{
    void StorePose(long frame);
}
