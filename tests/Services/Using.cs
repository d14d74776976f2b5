global using Kestrova.Benchmarks.Online;
global using Kestrova.Tests;
