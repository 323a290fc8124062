namespace Brenvale.Protocol;

/// <summary>The ids of the messages that the game exchanges with its server, with the path that each is posted to.</summary>
/// <remarks>A feature's ids stand in its folder, as in <c>Garden/NetMessageId.Garden.cs</c>; a test names a number given twice.</remarks>
public static partial class NetMessageId;
