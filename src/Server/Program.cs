Console.WriteLine("The game server is not built yet.");
