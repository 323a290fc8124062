namespace Brenvale.Game.Tests.Records;

/// <summary>What goes wrong with a message to the server.</summary>
internal enum LineFault
{
    None,

    /// <summary>The server does nothing and answers with an error.</summary>
    Refusal,

    /// <summary>The server does what it is asked, but the game hears nothing of it.</summary>
    LostReply,

    /// <summary>The server can't be reached.</summary>
    NoServer,

    /// <summary>The device has no network.</summary>
    Offline,

    /// <summary>The server has just done the same for another device of the player.</summary>
    DoneBefore,

    /// <summary>The player has spent all goods on another device.</summary>
    SpentBefore,
}
