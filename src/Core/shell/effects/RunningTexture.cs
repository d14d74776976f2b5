namespace Kestrova;

static class RunningTexture
{
    /// Moves the picture beside the component, or the pattern of the model beside it. 1 is the whole of it.
    public static void ShiftTexture(this Component beside, Vector2 by)
    {
        beside.Get<Image>()?.Shift = by;
        beside.Get<Model>()?.Shift = by;
    }
}
