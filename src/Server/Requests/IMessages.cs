namespace Brenvale.Server;

/// <summary>
/// The messages of one feature. Every class of this kind in the server is found and asked at the start;
/// nothing else needs to know about it.
/// </summary>
internal interface IMessages
{
    /// <summary>Names the handler of each message.</summary>
    void Map(MessageRoutes routes);
}
