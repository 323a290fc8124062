namespace Brenvale.Protocol;

/// <summary>An opened account.</summary>
/// <param name="UserId">Whose account it is: 1 to 2147483647.</param>
/// <param name="SceneId">The part of the server on which the account plays.</param>
/// <param name="Token">Proves the login in the headers of later requests.</param>
/// <param name="UserData">The cloud save as the text of a JSON object, "{}" for a new account.</param>
public sealed record LoginData(int UserId, string SceneId, string Token, string UserData);
