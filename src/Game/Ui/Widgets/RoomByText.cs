using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Shares a row's room out among its growing children by the lengths of their texts.</summary>
public sealed class RoomByText : Component
{
    /// <summary>What a child needs beside its text.</summary>
    private const float Margin = 14;

    protected override void OnCreated() => this.Listen(LanguageManager.LanguageChanged, () => CallLater(Share, 0));

    protected override void OnStart() => Share();

    private void Share()
    {
        foreach (var item in Owner.GetAllBelow<LayoutItem>()) item.Grow = item.Owner.GetBelow<Text>()!.PreferredWidth + Margin;
    }
}
