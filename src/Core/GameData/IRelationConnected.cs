namespace Kestrova;

/// <summary>A record that names other records by their keys.</summary>
public interface IRelationConnected
{
    /// <summary>Finds the records that this one names. Called once all records are loaded.</summary>
    void ConnectToRelation();
}
