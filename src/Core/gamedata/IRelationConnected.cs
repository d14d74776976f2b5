namespace Kestrova;

/// A record that names others. It is linked to them once, when all are there.
public interface IRelationConnected
{
    void ConnectToRelation();
}
