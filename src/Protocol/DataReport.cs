namespace Brenvale.Protocol;

/// <summary>A row that the game reports to its makers; feedback travels this way too.</summary>
/// <param name="TableName">What kind of row it is.</param>
/// <param name="Data">The row as "key=value" pairs joined by an ampersand.</param>
public sealed record DataReport(string TableName, string Data)
{
    /// <summary>Where reports are posted, below the server's address.</summary>
    public const string Path = "datareport";
}
