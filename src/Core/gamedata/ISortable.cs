namespace Kestrova;

/// A record whose lists have an order of their own.
public interface ISortable
{
    int GetSortValue();
}
