namespace Kestrova;

/// <summary>Something seen in one colour that others may change.</summary>
public interface IColoured
{
    Vector3 Colour { get; set; }
}
