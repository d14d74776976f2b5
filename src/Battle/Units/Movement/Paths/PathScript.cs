namespace Kestrova;

/// <summary>A path, and how the units on it spread: from -1, as far to the left as a point allows, to 1.</summary>
public sealed class PathScript : Component
{
    public EPathOffsetType m_OffsetType = EPathOffsetType.Randomized;
    public bool isChangingOffsetEachNode;

    /// <summary>
    /// For <see cref="EPathOffsetType.GlobalSineWave"/>: a unit sways by sin(time / value), with a value between this and
    /// <see cref="sineFrequencyMax"/>.
    /// </summary>
    public float sineFrequencyMin;
    public float sineFrequencyMax;

    /// <summary>Where the first unit walks.</summary>
    public float spreadInitialNormalizedValue;

    /// <summary>How far each unit walks from the one before.</summary>
    public float spreadChangeNormalizedAmount = 0.2f;

    /// <summary>
    /// Read from layouts, but without effect: each point says how far units may spread (<see cref="PathNodeScript.m_LeftPathOffset"/>,
    /// <see cref="PathNodeScript.m_RightPathOffset"/>).
    /// </summary>
    public float m_MaxOffset = 5;

    /// <summary>The numbers of this path's points in the list of all points, for layouts that are being read. <see cref="m_PathNodes"/> is filled from them.</summary>
    public List<int> m_PathNodesIndex = [];
    public List<PathNodeScript> m_PathNodes = [];

    float _currentSpreadValue;

    protected override void OnStarted()
    {
        _currentSpreadValue = spreadInitialNormalizedValue;
        if (m_OffsetType == EPathOffsetType.NormalizedControlledSpread && MathF.Abs(spreadChangeNormalizedAmount) > 1)
            Game.Current.Log.Error("PathScript: spreadChangeNormalizedAmount must be between -1.0 and 1.0");
    }

    /// <summary>Returns the next unit's place across the path, from -1 to 1.</summary>
    public float GetNewOffsetNormal()
    {
        var offset = _currentSpreadValue;
        _currentSpreadValue = m_OffsetType switch
        {
            EPathOffsetType.NormalizedControlledSpread => AdvanceSpread(offset),
            EPathOffsetType.Randomized => Game.Current.Random.NextSingle() * 2 - 1,
            EPathOffsetType.GlobalSineWave => MathF.Sin(Time.Now),
            _ => 0,
        };
        return offset;
    }

    /// <summary>Moves on to the next unit's offset, and turns back at either side.</summary>
    float AdvanceSpread(float offset)
    {
        if (MathF.Abs(offset + spreadChangeNormalizedAmount) > 1)
            spreadChangeNormalizedAmount = -spreadChangeNormalizedAmount;

        return offset + spreadChangeNormalizedAmount;
    }

    public float GetNewOffsetFrequency() =>
        m_OffsetType == EPathOffsetType.GlobalSineWave && sineFrequencyMin > 0 && sineFrequencyMin < sineFrequencyMax
            ? float.Lerp(sineFrequencyMin, sineFrequencyMax, Game.Current.Random.NextSingle())
            : 0;
}
