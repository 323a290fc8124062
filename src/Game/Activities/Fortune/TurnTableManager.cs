/*
 * Provides the turntable's shared instance, whose set-up, reset and generation methods have empty
 * bodies and change nothing, and whose check for a free ticket answers false in every state.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The turntable.</summary>
public sealed class TurnTableManager : InnerSingleton<TurnTableManager>
{
    [Pending("turntable")]
    public void Init()
    {
    }

    [Pending("turntable")]
    public void ResetDataFromServer()
    {
    }

    [Pending("turntable")]
    public void GenerateTurnTableDataAfterUserDataLoad()
    {
    }

    [Pending("turntable")]
    public void ResetTurnTabelData()
    {
    }

    [Pending("turntable")]
    public bool IsShowFreeTicketRedPiont() => false;
}
