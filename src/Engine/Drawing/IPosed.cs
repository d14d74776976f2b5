namespace Engine;

/// Is drawn on its way from where its object stood at the end of one frame to where it stands at the end of the next.
interface IPosed
{
    void TakePose(long frame);
}
