using System.Globalization;

namespace Services;

/// <summary>The time, without a login. Games ask every few seconds, so nothing is looked up or logged.</summary>
static class Clock
{
    public static void Map(WebApplication app, ServiceContext context)
    {
        foreach (var path in new[] { "/generate_204", "/date.txt" })
            app.MapMethods(path, ["GET", "HEAD"], http =>
            {
                Stamp(http, context);
                http.Response.StatusCode = StatusCodes.Status204NoContent;
                return Task.CompletedTask;
            });

        app.MapMethods("/ServerTime/currentTimeGMT.php", ["GET"], http =>
        {
            Stamp(http, context);
            return http.Response.WriteAsync(context.Now.ToString(CultureInfo.InvariantCulture));
        });
    }

    static void Stamp(HttpContext http, ServiceContext context) =>
        http.Response.Headers.Date = context.Time.GetUtcNow().ToString("r", CultureInfo.InvariantCulture);

    public static void Map(BackendEndpoints endpoints) => endpoints.Get("timer/current_time", Access.Anybody, call => new { timestamp = call.Now });
}
