namespace Brenvale.Server;

/// <summary>The database was written by a newer version of the server; its data is left as it is.</summary>
public sealed class NewerDataException(string feature) : Exception($"The saved data of {feature} is from a newer version of the game.");
