namespace Kestrova;

/// Other games of the same maker.
public sealed class MoreGameController : LastingManager<MoreGameController>
{
    public void Initilize() { }
}
