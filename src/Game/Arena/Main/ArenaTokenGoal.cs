using Brenvale.Engine;

namespace Brenvale.Game.Arena;

/// <summary>The way into the token shop: the tokens on their way to the season's next model or character.</summary>
public sealed class ArenaTokenGoal : Component
{
    public Text TokenCountText = null!;
    public Image Fill = null!;

    /// <summary>How many models and characters the player can get now.</summary>
    public SceneObject RedPointObj = null!;
    public Text RedPointNumText = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    public void Refresh()
    {
        var (need, have) = (Arena.GetFirstUnlockNeedTokenNum(), Arena.GetCurrentTokens());
        TokenCountText.Text = need < 1 ? Texts.Number(have) : Texts.Progress(have, need);
        Fill.FillAmount = need < 1 ? 1 : Math.Min((float)have / need, 1);
        var affordable = Arena.GetCanUnlockModelAndCharacterCount();
        RedPointObj.SetActive(affordable > 0);
        RedPointNumText.Text = $"{affordable}";
    }

    protected override void OnStart()
    {
        this.Listen(Arena.TokensChanged, Refresh);
        this.Listen(PlayerDataManager.Instance.GoodsChanged, goods =>
        {
            if (goods == GoodsType.BattleAreaToken) Refresh();
        });
    }

    private void OnClick() => ArenaPanel.ShowArenaStore();
}
