namespace Kestrova.World;

/// <summary>People who can only wait until somebody fetches them.</summary>
public sealed class Stranded : Component
{
    const float
        RunSpeed = 3.4f,   // metres a second
        Next = 0.5f,   // seconds from one person to the next
        BoardingDistance = 1.8f;   // metres from the door at which they are aboard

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
                if (time < i * Next || !person.Active)
                    continue;

                person.Active = toDoor.Length() > BoardingDistance;
                person.LookAt(person.Position + toDoor);
                person.Position += Vector3.Normalize(toDoor) * RunSpeed * Time.Delta;
            }

            yield return NextFrame;
        }
    }
}
