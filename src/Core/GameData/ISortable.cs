namespace Kestrova;

/// <summary>A record that has a place of its own in sorted lists.</summary>
public interface ISortable
{
    int GetSortValue();
}
