namespace Kestrova;

/// <summary>Nothing in the game uses this. Throws pieces about when its object comes from the pool.</summary>
public sealed class ExplosionPiecesAddForce : Component
{
    public Template? Piece;
    public int PiecesNumber;
    public Vector3 Force;

    protected override void OnEnabled()
    {
        var random = Game.Current.Random;
        for (var i = 0; i < PiecesNumber; i++)
            if (PoolManagerScript.FindPooledObject(Piece, Position, Rotation)?.Get<Body>() is { } body)
                body.AddForce(Force * new Vector3(random.Next(-1, 2), 1, random.Next(-1, 2)));
    }
}
