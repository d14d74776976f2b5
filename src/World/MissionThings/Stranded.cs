namespace Kestrova.World;

/// <summary>People who can only wait until somebody fetches them.</summary>
public sealed class Stranded : Component
{
    /// <summary>Metres a second.</summary>
    const float RunSpeed = 3.4f;

    /// <summary>Seconds from one person to the next.</summary>
    const float BoardingInterval = 0.5f;

    /// <summary>Metres from the door at which they are aboard.</summary>
    const float BoardingDistance = 1.8f;

    public Steps Board(Vector3 door)
    {
        var all = Owner.Children.ToArray();
        foreach (var person in all)
            person.Get<Animator>()?.Play(Clips.Jog);

        for (var time = 0f; all.Any(person => person.Active); time += Time.Delta)
        {
            foreach (var (i, person) in all.Index())
            {
                var toDoor = (door - person.Position) with { Y = 0 };
                if (time < i * BoardingInterval || !person.Active)
                    continue;

                person.Active = toDoor.Length() > BoardingDistance;
                person.LookAt(person.Position + toDoor);
                person.Position += Vector3.Normalize(toDoor) * RunSpeed * Time.Delta;
            }

            yield return NextFrame;
        }
    }
}
