namespace Kestrova.World;

/// <summary>A plank from the quay to the deck of a ship. Once it is open, everybody of ours who comes to its foot runs aboard.</summary>
public sealed class Gangway : Component
{
    /// <summary>Metres around the foot of the plank from which people run aboard.</summary>
    const float FootRadius = 4;

    /// <summary>Seconds from one man to the next.</summary>
    const float BoardingInterval = 0.35f;

    /// <summary>Metres a second.</summary>
    const float RunSpeed = 4.2f;

    /// <summary>Where the plank ends.</summary>
    static readonly Vector3 top = new(0, 2.1f, 5.4f);

    /// <summary>Where the first man stands on deck.</summary>
    static readonly Vector3 deck = new(-2.4f, 1.3f, 7.4f);

    /// <summary>Metres from one man to the next on deck.</summary>
    const float Spacing = 1.2f;

    const int RowSize = 5;

    int boardedCount;

    [Message] public void Open() => Every(BoardingInterval, TakeNext);

    void TakeNext()
    {
        if (Scene.FindAllByTag("Soldier").Find(HasCome) is not { } marine)
            return;

        var man = new SceneObject("Aboard") { Position = marine.Position }.AddModel("Marine");
        marine.Active = false;
        var place = deck + new Vector3(boardedCount % RowSize, 0, boardedCount / RowSize) * Spacing;
        boardedCount++;
        StartTask(Climb(man, [Position, Owner.ToWorld(top), Owner.ToWorld(place)]));
    }

    bool HasCome(SceneObject man) => man.ActiveInScene && MissionManagerScript.IsAlly(man)
        && man.Get<HealthScript>() is { m_Dead: false } && Vector3.Distance(man.Position, Position) < FootRadius;

    static Steps Climb(SceneObject man, Vector3[] path)
    {
        man.Get<Animator>()!.Play(Clips.Run);
        foreach (var goal in path)
            while (Vector3.Distance(goal, man.Position) > 0.01f)
            {
                man.LookAt(goal with { Y = man.Position.Y });
                var toGoal = goal - man.Position;
                man.Position += toGoal * MathF.Min(1, RunSpeed * Time.Delta / toGoal.Length());
                yield return NextFrame;
            }

        man.Get<Animator>()!.Play(Clips.Idle);
    }
}
