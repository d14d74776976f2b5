namespace Engine.Desktop;

/// The space that a camera or the sun sees, for leaving out what is beyond it.
readonly record struct Sight(Vector3 Eye, Vector3 Forward, Vector3 Right, Vector3 Up,
    Vector2 HalfSize, Vector2 Growth)
{
    /// 'HalfSize' holds at the eye and grows with every metre of distance.
    public bool Sees(Vector3 place, float radius)
    {
        var to = place - Eye;
        var depth = Vector3.Dot(to, Forward);
        var reach = HalfSize + Growth * depth + new Vector2(radius);
        return MathF.Abs(Vector3.Dot(to, Right)) < reach.X && MathF.Abs(Vector3.Dot(to, Up)) < reach.Y;
    }
}
