namespace Kestrova;

/// <summary>A record whose lists have an order of their own.</summary>
public interface ISortable
{
    int GetSortValue();
}
