namespace Brenvale.Protocol;

/// <summary>Asks for a sign-in code by text message.</summary>
/// <param name="PhoneNumber">Eleven digits.</param>
public sealed record PhoneCodeRequest(string PhoneNumber);
