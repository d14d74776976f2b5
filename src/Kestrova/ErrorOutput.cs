namespace Kestrova;

/// <summary>What the game says to who started it from a terminal. That may be closed by now, or write into a file on a full disk.</summary>
static class ErrorOutput
{
    public static void Write(string text)
    {
        try
        {
            Console.Error.WriteLine(text);
        }
        catch (IOException)
        {
            // nobody reads it
        }
    }
}
