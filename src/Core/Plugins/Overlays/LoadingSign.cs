namespace HVPlugins;

/// <summary>Shows that the game is loading: by pictures that follow each other, or by pictures that turn around a fixed one.</summary>
sealed class LoadingSign : Component
{
    const int Size = 52;

    readonly List<(Image Picture, float RadiansPerSecond)> turning = [];
    string[] frames = [];
    float frameTime;
    Image? frame;

    /// <summary>Shows the pictures in turn, all of them within <paramref name="seconds"/>.</summary>
    public void SetFrames(float seconds, string[] pictures)
    {
        frames = pictures;
        frameTime = seconds / pictures.Length;
        frame = Owner.Picture(pictures[0]).Fill();
    }

    public void SetRotatingPictures(string[] pictures, string fixedPicture, RotationDirection[]? directions, int degreesInFrame)
    {
        Owner.Picture(fixedPicture).Fill();
        foreach (var (i, path) in pictures.Index())
        {
            var isReversed = directions?.ElementAtOrDefault(i) == RotationDirection.Reverse;
            var degreesPerSecond = (isReversed ? -1 : 1) * degreesInFrame / Time.SecondsPerFrame;
            turning.Add((Owner.Picture(path).Fill(), float.DegreesToRadians(degreesPerSecond)));
        }
    }

    public void Show(ProgressBarPosition position, float margin)
    {
        var isTop = position is ProgressBarPosition.LEFT_TOP or ProgressBarPosition.RIGHT_TOP;
        var isLeft = position is ProgressBarPosition.LEFT_TOP or ProgressBarPosition.LEFT_BOTTOM;
        float? distance = position == ProgressBarPosition.CENTER ? null : margin;
        var rectangle = this.Size(Size, Size).Get<Rectangle>()!;
        rectangle.Left = isLeft ? distance : null;
        rectangle.Right = isLeft ? null : distance;
        rectangle.Top = isTop ? distance : null;
        rectangle.Bottom = isTop ? null : distance;
        Owner.Active = true;
    }

    public void Hide() => Owner.Active = false;

    protected override void OnFrame()
    {
        foreach (var (picture, radiansPerSecond) in turning)
            picture.Owner.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Time.RealNow * radiansPerSecond % MathF.Tau);

        if (frame != null)
            frame.Picture = Resources.Picture(frames[(int)(Time.RealNow / frameTime) % frames.Length]);
    }
}
