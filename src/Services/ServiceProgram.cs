namespace Services;

/// The program as the command line wants it.
public static class ServiceProgram
{
    const string Help = """
        --address IP:PORT   where to listen; 127.0.0.1:5077 is this machine only, 0.0.0.0:5077 everybody
        --store "Host=…"    a PostgreSQL to share with other such programs, in place of a file
        --folder PATH       where the file lies
        """;

    public static async Task<int> Run(string[] args)
    {
        var options = new ServiceOptions();
        for (var i = 0; i < args.Length; i += 2)
            if (i + 1 == args.Length || With(options, args[i], args[i + 1]) is not { } changed)
            {
                Console.WriteLine(Help);
                return args[i] == "--help" ? 0 : 2;
            }
            else
                options = changed;
        await using var service = await Service.Start(options);
        Console.WriteLine(service.Url);
        await service.Ended;
        return 0;
    }

    static ServiceOptions? With(ServiceOptions options, string name, string value) => name switch
    {
        "--address" => options with { Address = value },
        "--store" => options with { Store = value },
        "--folder" => options with { Folder = value },
        _ => null,
    };
}
