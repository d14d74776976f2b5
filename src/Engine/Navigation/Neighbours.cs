using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Up to eight others that an agent avoids. They lie side by side in vectors, so that all are computed at once.</summary>
readonly struct Neighbours
{
    public const int MaxCount = 8;

    /// <summary>Seconds that agents look ahead.</summary>
    const float LookAheadDuration = 2;

    /// <summary>Seconds added to the time until a collision, so that the danger stays finite.</summary>
    const float TimeMargin = 0.1f;

    /// <summary>How much danger counts beside a change of speed or direction.</summary>
    const float DangerWeight = 1.5f;

    // From the agent to each neighbour
    readonly Vector256<float> x;
    readonly Vector256<float> z;
    readonly Vector256<float> gapSquared;   // the squared distance, less the square of that at which they touch

    // The agent approaches a neighbour at factor * velocity - obstacleVelocity. The factor is 2 where both make way, else 1.
    readonly Vector256<float> factor;
    readonly Vector256<float> obstacleVelocityX;
    readonly Vector256<float> obstacleVelocityZ;

    /// <summary>Takes six rows of eight numbers, one for each neighbour. Where there is no neighbour, all are 0 but the gap.</summary>
    public Neighbours(ReadOnlySpan<float> rows)
    {
        x = Row(rows, 0);
        z = Row(rows, 1);
        gapSquared = Row(rows, 2);
        factor = Row(rows, 3);
        obstacleVelocityX = Row(rows, 4);
        obstacleVelocityZ = Row(rows, 5);

        static Vector256<float> Row(ReadOnlySpan<float> rows, int index) => Vector256.Create(rows.Slice(index * MaxCount, MaxCount));
    }

    /// <summary>How dangerous a velocity is: high when it leads to a collision soon.</summary>
    public float GetDanger(Vector2 velocity)
    {
        var approachX = factor * velocity.X - obstacleVelocityX;
        var approachZ = factor * velocity.Y - obstacleVelocityZ;
        var closing = x * approachX + z * approachZ;
        var speedSquared = approachX * approachX + approachZ * approachZ;
        var discriminant = closing * closing - speedSquared * gapSquared;
        var meets = Vector256.GreaterThan(closing, Vector256<float>.Zero)
            & Vector256.GreaterThanOrEqual(discriminant, Vector256<float>.Zero);
        if (meets == Vector256<float>.Zero)
            return 0;

        var time = Vector256.Max((closing - Vector256.Sqrt(discriminant)) / speedSquared, Vector256<float>.Zero);
        var danger = Vector256<float>.One / (time + Vector256.Create(TimeMargin)) - Vector256.Create(1 / (LookAheadDuration + TimeMargin));
        return DangerWeight * Vector256.Sum(Vector256.Max(danger, Vector256<float>.Zero) & meets);
    }
}
