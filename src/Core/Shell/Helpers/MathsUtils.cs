namespace Kestrova;

/// <summary>Nothing in the game uses this.</summary>
public static class MathsUtils
{
    public static Vector3 MultiplyVectors(Vector3 vectorA, Vector3 vectorB) => vectorA * vectorB;
    public static Vector3 Abs(Vector3 vector) => Vector3.Abs(vector);

    /// <summary>Reads "(1, 2, 3)".</summary>
    public static Vector3 ConvertStringToVector3(string vectorStr)
    {
        var numbers = vectorStr[1..^1].Split(',').Select(number => number.ToFloat()).ToArray();
        return new(numbers);
    }
}
