using System.Text;

namespace HVPlugins;

/// <summary>Requests to the push service. Its replies are ignored.</summary>
public static class AmazonPushHttp
{
    public enum ContentType { APPLICATION_X_WWW_FORM_URLENCODED, APPLICATION_JSON, APPLICATION_XML, NONE }

    static readonly string?[] contentTypeNames = [NetworkUtil.CONTENT_X_FORM, NetworkUtil.CONTENT_JSON, "application/xml", null];

    public static Steps WWWSendGetRequest(string url, string query) => WWWSendRequest(url, HTTPMethod.GET, query, ContentType.NONE);

    /// <summary>Sends a request. With GET, the body becomes the address's query.</summary>
    public static Steps WWWSendRequest(string url, HTTPMethod method, string body, ContentType contentType)
    {
        var request = method == HTTPMethod.GET ? Web.Get($"{url}?{body}")
            : Web.Send(new(HttpMethod.Post, url) { Body = Encoding.UTF8.GetBytes(body), ContentType = contentTypeNames[(int)contentType] });
        yield return Wait.Until(request);
        HVPluginsLogs.Log(request.Succeeded ? "WWW Ok!" : "WWW error!");
    }
}
