Console.WriteLine("Zuv");
