using static Brenvale.Game.Ui.CommonDialogEnum;

namespace Brenvale.Game.Ui;

/// <summary>The preset texts of a dialog, by their numbers; -1 stands for the caller's own text.</summary>
internal sealed record DialogPreset(int Body)
{
    public int Yes { get; private init; } = TextId.DialogOk;

    public int Cancel { get; private init; } = TextId.DialogCancel;

    public bool HasCancel { get; private init; }

    /// <summary>The row of the dialog that shows the number of a currency.</summary>
    public string Cost { get; private init; } = "";

    public static DialogPreset? Of(CommonDialogEnum type) => type switch
    {
        NetWork_NoUse => new(39),
        Video_NoUse => new(40) { Yes = 41, HasCancel = true },
        Replay => new(42) { HasCancel = true },
        Download_Failed => new(57),
        PrintScreenFinish => new(59),
        ScreenError => new(58),
        ErrorTips => new(-1),
        ConsumeGold => new(111) { HasCancel = true, Cost = "GoldParObj" },
        DiamondTip => new(121) { HasCancel = true },
        Retry_Window => new(160) { Cancel = 41 },
        ConsumeDiamond => new(111) { HasCancel = true, Cost = "DiamondParObj" },
        DailyGachaTicket => new(2098) { Yes = 103, Cost = "DailyGachaTicketParObj" },
        ConsumeMysteryToken => new(111) { HasCancel = true, Cost = "MystryParObj" },
        _ => null,
    };
}
