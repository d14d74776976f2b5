namespace Kestrova;

/// <summary>A record that names other records by their keys.</summary>
public interface IRelationConnected
{
    /// <summary>Connects this record with those that it names. Called once all records are loaded.</summary>
    void ConnectToRelation();
}
