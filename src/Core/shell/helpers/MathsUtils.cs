namespace Kestrova;

/// Nothing in the game uses this.
public static class MathsUtils
{
    public static Vector3 MultiplyVectors(Vector3 vectorA, Vector3 vectorB) => vectorA * vectorB;
    public static Vector3 Abs(Vector3 vector) => Vector3.Abs(vector);

    /// Reads "(1, 2, 3)".
    public static Vector3 ConvertStringToVector3(string vectorStr)
    {
        var numbers = vectorStr[1..^1].Split(',').Select(number => number.ToFloat()).ToArray();
        return new(numbers);
    }
}
