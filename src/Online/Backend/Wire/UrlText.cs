using System.Text;

namespace Brevix;

/// <summary>Escapes texts for an address or a form.</summary>
static class UrlText
{
    public const string Unreserved = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-._~";

    /// <summary>Escapes all bytes except the characters in <paramref name="plain"/>.</summary>
    public static string Escape(string? text, string plain)
    {
        var escaped = new StringBuilder();
        foreach (var part in Encoding.UTF8.GetBytes(text ?? ""))
            if (plain.Contains((char)part))
                escaped.Append((char)part);
            else
                escaped.Append($"%{part:x2}");

        return escaped.ToString();
    }

    public static string BuildQuery(IEnumerable<(string Name, string Value)> fields) =>
        string.Join('&', fields.Select(field => $"{EscapeFormValue(field.Name)}={EscapeFormValue(field.Value)}"));

    static string EscapeFormValue(string text) => Escape(text, Unreserved + "*() ").Replace(' ', '+');
}
