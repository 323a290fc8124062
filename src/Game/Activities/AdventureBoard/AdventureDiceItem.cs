using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>One cell of the adventure board: a stop of the railway, and what waits there.</summary>
public sealed class AdventureDiceItem : Component
{
    private const float FloatHeight = 60, FloatSeconds = 0.8f;
    private const float ScoreHeight = 54, ScoreSeconds = 0.7f;

    public Image Plate = null!;
    public SceneObject Station = null!;
    public Image SubItemImg = null!;
    public Text ScoreNumText = null!;

    /// <summary>The colours of the fields, which take turns along the way.</summary>
    public List<Sprite> NormalSprites = [];

    public Sprite? EventSprite;
    public Sprite? MoveSprite;

    private bool hasEvent;
    private int index;

    /// <param name="index">Its place on the way, from 0.</param>
    public void Show(DiceItem cell, int index, bool isUsed)
    {
        Owner.SetActive(true);
        this.index = index;
        hasEvent = cell.ItemEventType != DiceFloorEventType.Normal && !isUsed;
        Animate.Kill(SubItemImg.Owner);
        SubItemImg.Owner.LocalPosition = default;
        SubItemImg.Owner.SetActive(hasEvent);
        SubItemImg.Alpha = 1;
        SubItemImg.Sprite = IconManager.Instance.GetSpriteByIconId(cell.IconId);
        ScoreNumText.Text = "+" + Texts.Number(cell.ItemScore);
        ScoreNumText.Owner.SetActive(false);
        Station.SetActive(index == 0);
        Light(false);
    }

    public void Light(bool isOn)
    {
        Plate.Owner.SetActive(index > 0);
        Plate.Sprite = isOn ? MoveSprite : hasEvent ? EventSprite : NormalSprites[index % NormalSprites.Count];
    }

    public void PopScore(float delay) => CallLater(PopScore, delay);

    /// <summary>The event's picture floats away; false when there was none left.</summary>
    public bool TakeEvent()
    {
        if (!hasEvent) return false;

        hasEvent = false;
        Light(false);
        Animate.LocalY(SubItemImg.Owner, FloatHeight, FloatSeconds).Ease(Ease.Linear).OnDone(() => SubItemImg.Owner.SetActive(false));
        return true;
    }

    private void PopScore()
    {
        var score = ScoreNumText.Owner;
        Animate.Kill(score);
        score.SetActive(true);
        score.LocalPosition = default;
        HomeUi.PlaySound("step");
        Animate.LocalY(score, ScoreHeight, ScoreSeconds).OnDone(() => score.SetActive(false));
    }
}
