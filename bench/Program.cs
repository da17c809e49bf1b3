// Prints one fixed line and ends, without measuring anything itself.
Console.WriteLine("No measurements yet.");
