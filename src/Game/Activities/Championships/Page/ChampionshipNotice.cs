/*
 * Decides whether the championships are being counted, over, complete or simply running, and
 * covers the models in all but the last case. Show works that out from the manager and the config
 * data on each call and switches the objects to match. Counting goes first and ends with a
 * countdown that calls back; the other cases share the texts at the end.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>
/// Covers the tab while the places are counted and when all models of the kit are won. After the end it lies below the last places.
/// </summary>
public sealed class ChampionshipNotice : Component
{
    public Text TitleText = null!;
    public Text BodyText = null!;
    public SceneObject ThanksText = null!;
    public Text LeftText = null!;
    public SceneObject Scene = null!;
    public RewardPicture KitPicture = null!;

    /// <summary>What the materials that are left can still win.</summary>
    public RewardPicture Spoils = null!;
    public SceneObject PlayOnBtn = null!;
    public SceneObject ModelsBtn = null!;
    public Text ModelsBtnText = null!;

    /// <summary>The models and buttons below the notice, hidden meanwhile.</summary>
    public SceneObject Covered = null!;

    private static ChampionshipsManager Manager => ChampionshipsManager.Instance;

    /// <summary>
    /// The flag is picked by the kit's id, so playing on is remembered for that kit.
    /// </summary>
    private static StoredBool PlaysOn => ChampionshipKeys.PlaysOn(Manager.GetLevelKitId());

    /// <param name="onCounted">Runs when the places have been counted.</param>
    public void Show(ChampionshipsConfigData data, Action onCounted)
    {
        var isCounting = data.settleAccountsStatus == 1;
        var isOver = !Manager.IsActivatedNotDelay();
        var hasAll = Manager.IsUnlockAllLevel();
        var isComplete = !isOver && hasAll && !PlaysOn.Value;
        Cover(isCounting || isOver || isComplete);
        // Cover has just switched this object, so an inactive one means there is nothing to tell.
        if (!Owner.ActiveSelf) return;

        var hasEnded = isOver && !isCounting;
        Scene.SetActive(!hasEnded);
        ThanksText.SetActive(hasEnded);
        Spoils.Owner.SetActive(hasEnded);
        Spoils.ShowKit((Kit)Manager.GetLevelKitId());
        KitPicture.ShowKit((Kit)Manager.GetLevelKitId());
        PlayOnBtn.SetActive(isComplete && !isCounting);
        ModelsBtn.SetActive(hasEnded);
        ModelsBtnText.Text = Texts.Get(hasAll ? TextId.SeeDetails : TextId.StoreExchange);
        LeftText.Owner.SetActive(isCounting);
        if (isCounting)
        {
            TitleText.Text = Texts.Get(TextId.Championships);
            BodyText.Text = Texts.Get(TextId.PlacesAreCounted);
            var counted = Deadline.In(TimeSpan.FromMilliseconds(data.settleRestTime));
            Countdown.Show(LeftText, counted, left => Texts.Get(TextId.PlacesCountedIn) + U2TimeUtils.CommonTimeFormat(left), onCounted);
            return;
        }

        // Here the event is over or the kit is complete, so not over means complete.
        TitleText.Text = Texts.Get(isOver ? TextId.StoreEventEnded : TextId.ChampionshipAllDone);
        // Whole days are rounded down but never below 1: 2 days 5 hours reads 2, and 5 hours reads
        // 1.
        BodyText.Text = !isOver ? Texts.Get(TextId.ChampionshipPlayOn)
            : hasAll ? Texts.Get(TextId.ActivityEnded)
            : Texts.Get(TextId.ExchangeDaysLeft, Math.Max(Manager.Closing?.Left.Days ?? 0, 1));
    }

    private void OnPlayOnClick()
    {
        // Without this flag the next Show would cover the tab again for the complete kit.
        PlaysOn.Value = true;
        Cover(false);
    }

    private void Cover(bool isOn)
    {
        Owner.SetActive(isOn);
        Covered.SetActive(!isOn);
    }

    private void OnModelsClick() => Manager.OpenDetails();
}
