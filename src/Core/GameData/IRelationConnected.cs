namespace Kestrova;

/// <summary>A record that names other records by their keys. Once all records are loaded, it looks them up.</summary>
public interface IRelationConnected
{
    void ConnectToRelation();
}
