if (args is ["--bench", var name])
    return Kestrova.Benchmarks.Bench.Run(name, Console.Out);
Console.WriteLine("Zuvez: Kestrova");
return 0;
