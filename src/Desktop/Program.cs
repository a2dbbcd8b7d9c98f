Console.WriteLine("Brinecast");
