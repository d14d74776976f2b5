namespace Kestrova.World;

/// <summary>A plank from the quay to the deck of a ship. Once it is open, everybody of ours who comes to its foot runs aboard.</summary>
public sealed class Gangway : Component
{
    const float
        FootRadius = 4,       // metres around its foot
        Next = 0.35f,   // seconds from one man to the next
        RunSpeed = 4.2f;    // metres a second

    /// <summary>Where the plank ends, and where the first stands on deck; metres from one to the next there.</summary>
    static readonly Vector3 top = new(0, 2.1f, 5.4f), deck = new(-2.4f, 1.3f, 7.4f);
    const float Spacing = 1.2f;
    const int RowSize = 5;

    int aboard;

    [Message] public void Open() => Every(Next, TakeNext);

    void TakeNext()
    {
        if (Scene.FindAllByTag("Soldier").Find(HasCome) is not { } marine)
            return;

        var man = new SceneObject("Aboard") { Position = marine.Position }.AddModel("Marine");
        marine.Active = false;
        var row = aboard / RowSize;
        StartTask(Climb(man, [Position, Owner.ToWorld(top), Owner.ToWorld(deck + new Vector3(aboard++ % RowSize, 0, row) * Spacing)]));
    }

    bool HasCome(SceneObject man) => man.ActiveInScene && MissionManagerScript.IsAlly(man)
        && man.Get<HealthScript>() is { m_Dead: false } && Vector3.Distance(man.Position, Position) < FootRadius;

    static Steps Climb(SceneObject man, Vector3[] path)
    {
        man.Get<Animator>()!.Play(Clips.Run);
        foreach (var goal in path)
            while (goal - man.Position is var left && left.Length() is > 0.01f and var distance)
            {
                man.LookAt(goal with { Y = man.Position.Y });
                man.Position += left * MathF.Min(1, RunSpeed * Time.Delta / distance);
                yield return NextFrame;
            }

        man.Get<Animator>()!.Play(Clips.Idle);
    }
}
