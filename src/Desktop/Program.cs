Console.WriteLine("Brenvale");
