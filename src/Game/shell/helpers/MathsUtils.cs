namespace Kestrova;

public static class MathsUtils
{
    /// Reads "(1, 2, 3)".
    public static Vector3 ConvertStringToVector3(string vectorStr)
    {
        var numbers = vectorStr[1..^1].Split(',').Select(number => number.ToFloat()).ToArray();
        return new(numbers);
    }
}
