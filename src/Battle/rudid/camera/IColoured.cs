namespace Kestrova;

/// Something seen in one colour that others may change.
public interface IColoured
{
    Vector3 Colour { get; set; }
}
