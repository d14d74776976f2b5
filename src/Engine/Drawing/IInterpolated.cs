namespace Engine;

/// <summary>A component that is drawn between its places at the end of the last two frames.</summary>
interface IInterpolated
{
    void StoreTransform(long frame);
}
