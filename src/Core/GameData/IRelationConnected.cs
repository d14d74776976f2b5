namespace Kestrova;

/// <summary>A record that names others. It is linked to them once, when all are there.</summary>
public interface IRelationConnected
{
    void ConnectToRelation();
}
