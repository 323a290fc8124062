/*
 * Shows one task with its progress, reward and picture, and handles its two buttons. RefreshUI
 * stores the task; until then the buttons do nothing. Claiming sends a request, and OnClaimed
 * shows the reward flying once the reply is accepted.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>One task: it leads to where it can be done, and then pays.</summary>
public sealed class FestivalCollectTaskItem : Component
{
    public RewardPicture Picture = null!;
    public Text DescText = null!;
    public Image Fill = null!;
    public Text ProgressText = null!;
    public Text RewardText = null!;
    public SceneObject GoBtn = null!;
    public Button ReceiveBtn = null!;
    public SceneObject AlreadyGotImg = null!;

    private FestivalTask? task;

    internal void RefreshUI(FestivalTask data)
    {
        task = data;
        // 3 of 12 fills a quarter of the bar; without the cast to float the division would give 0.
        var (done, needed) = data.Progress;
        var isClaimable = FestivalTask.IsClaimable(data.Data);
        Owner.Name = $"Task{data.Data.taskId}";
        DescText.Text = data.Text;
        (ProgressText.Text, Fill.FillAmount) = (Texts.Progress(done, needed), (float)done / needed);
        RewardText.Text = $"{data.Data.rewardItem.FirstOrDefault()?.itemNum}";
        // An exchanged task is never claimable, so exactly one of the go button, the claim button
        // and the mark shows.
        GoBtn.SetActive(!isClaimable && data.Data.status != FestivalTaskStatus.Exchanged);
        ReceiveBtn.Owner.SetActive(isClaimable);
        AlreadyGotImg.SetActive(data.Data.status == FestivalTaskStatus.Exchanged);
        // A task with neither kit nor character leaves the picture unchanged.
        if (data.Kit != Kit.None) Picture.ShowKit(data.Kit);
        else if (data.Character is { } character) ShowCharacter(character);
    }

    public void OnGoClick()
    {
        if (task is not null) FestivalRoutes.GoTo(task);
    }

    public void OnRevClick()
    {
        if (task is null) return;

        // Stays off until the reply, so a second tap can't send the claim again; OnClaimed turns
        // it on even after a refusal.
        ReceiveBtn.Interactable = false;
        FestivalManager.Instance.RequestCollectTaskReward(this, task.Data.taskId, OnClaimed);
    }

    private void ShowCharacter(CharacterData character)
    {
        var name = character.IsUnlocked()
            ? CharacterPictures.Bust(character, character.CharacterLevel)
            : CharacterPictures.GrayBust(character);
        Picture.ShowBundle(name, name);
    }

    private void OnClaimed(NetReply<SpringCollectTaskRewardData> reply)
    {
        ReceiveBtn.Interactable = true;
        if (!FestivalDialogs.Accept(reply)) return;

        HomeUi.PlaySound("reward");
        // The amounts come from the task held by the cell, not from the reply.
        OfferUi.Fly([.. task!.Data.rewardItem.Select(item => new GoodsItemData((GoodsType)item.itemId, item.itemNum))]);
    }
}
