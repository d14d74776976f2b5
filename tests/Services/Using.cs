global using Kestrova.Tests;
