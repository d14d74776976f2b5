namespace Kestrova;

/// <summary>Writes a message to standard error, unless that fails: the terminal may be closed, or the message go to a file on a full disk.</summary>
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
