namespace Kestrova;

/// Has clips to watch, for the places in the game that offer them.
public interface IClips
{
    bool Has(string placement);

    /// 'ended' hears how it went, also when there was nothing to see.
    void Show(string placement, Action<AdRequestInfo> ended);
}
