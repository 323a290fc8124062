/*
 * Fills the head of the shop with the season's kit: picture, name, rarity, share built and a
 * countdown to the end of the shop's week. The kit is read from the arena at each use, but the
 * widgets change only when Show runs, so call it again after the kit or its progress changes.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Arena;

/// <summary>The kit of the season at the head of the token shop: how much of it is built, and the way to it.</summary>
public sealed class ArenaSeasonKit : Component
{
    private const int SecondsOfLastDay = 86400;

    public RewardPicture KitPicture = null!;
    public Text KitName = null!;
    public Image Rarity = null!;
    public Image Fill = null!;
    public Text ProgressText = null!;
    public Text WeekLeft = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    private static Kit Kit => (Kit)Arena.GetLevelKitId();

    public void Show()
    {
        var progress = KitProgress.Of(Kit);
        KitName.Text = KitLook.NameOf(Kit);
        KitPicture.ShowKit(Kit);
        Rarity.Sprite = RarityManager.Instance.GetKitRarityIconSpriteByKit(Kit);
        // Without a rarity sprite the icon is hidden.
        Rarity.Owner.SetActive(Rarity.Sprite != null);
        (Fill.FillAmount, ProgressText.Text) = (progress.Ratio, $"{progress}");
        Countdown.Show(WeekLeft, Arena.ShopWeekEnd, DescribeTime);
    }

    /// <summary>
    /// Below 1 second the text says that it has ended. Up to 86400 seconds, one day, the time is
    /// coloured; 86401 is still plain.
    /// </summary>
    private static string DescribeTime(long seconds)
    {
        if (seconds < 1) return Texts.Get(TextId.KitActivityEnded);

        var time = U2TimeUtils.CommonTimeFormat(seconds, false);
        return Texts.Get(TextId.TasksNewIn) + (seconds > SecondsOfLastDay ? time : $"<color=#FF9C8A>{time}</color>");
    }

    private void OnGoBtnCallBack()
    {
        // A negative kit leads nowhere. CurrentKit is set first because the panel is opened
        // without data.
        if (Kit < 0) return;

        PlayerDataManager.Instance.CurrentKit = Kit;
        UIManager.Instance.GoTo(GameState.KitInfoPanel);
    }

    private void OnHelpBtnCallBack() => UIManager.Instance.ShowUI(GameState.ArenaStoreHelpPanel, UIGroup.SECOND);
}
