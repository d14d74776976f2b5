Console.WriteLine("Zuvez: Kestrova");
