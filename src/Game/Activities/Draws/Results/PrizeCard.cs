/*
 * Holds one prize and switches between a front and a back. Show must come first, as it sets the
 * prize and the view that Turn and Replace use; ShowOpen does so itself and skips the turn. Turn
 * flips the body and then runs Replace, which flips just the picture. A tap merely raises Tapped,
 * and the owning panel decides whether to turn the card.
 */
using System.Collections;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Draws;

/// <summary>A prize on a card that lies face down until it is turned.</summary>
public sealed class PrizeCard : Component
{
    private const string Faces = "TextureUI/Activity/Gacha/Gacha/";
    private const float HalfTurnTime = 0.16f;
    private const float ReplaceDelay = 0.4f;
    private const float ReplaceTime = 1.2f;

    public SceneObject Body = null!;
    public Image BgImage = null!;
    public Image BackImage = null!;
    public SceneObject NewTagObj = null!;
    public SceneObject Halo = null!;
    public SceneObject Sparkles = null!;

    private PrizeView view = null!;

    public Signal Tapped { get; } = new();

    public Prize Prize { get; private set; } = null!;

    /// <summary>True from the moment at which it starts to turn.</summary>
    public bool IsOpened { get; private set; }

    public void Show(Prize prize)
    {
        (Prize, view, IsOpened) = (prize, Get<PrizeView>()!, false);
        view.Show(prize);
        var (front, back) = FacesOf(prize);
        (BgImage.Sprite, BackImage.Sprite) = (Resources.Load<Sprite>(Faces + front), Resources.Load<Sprite>(Faces + back));
        // Set while the card is still face down, so a rare prize is hinted at before the turn.
        Halo.SetActive(prize.IsRare);
        NewTagObj.SetActive(false);
        ShowFace(false);
    }

    public void ShowOpen(Prize prize)
    {
        Show(prize);
        // Must follow Show, which lays the card face down again.
        IsOpened = true;
        ShowFace(true);
        NewTagObj.SetActive(prize is { IsNew: true, IsLevel: true });
    }

    public IEnumerator Turn()
    {
        // Set before the first wait, so that DrawTenPanel no longer counts a turning card as face
        // down.
        IsOpened = true;
        HomeUi.PlaySound("card_flip");
        yield return Flip(Body, () => ShowFace(true));
        // New pieces get no tag, only new levels.
        NewTagObj.SetActive(Prize is { IsNew: true, IsLevel: true });
        yield return Replace();
    }

    /// <summary>Turns the picture into what the player got for it; ends at once for other prizes.</summary>
    public IEnumerator Replace()
    {
        if (!Prize.BecameCrystal && !Prize.BecameFlowers) yield break;

        yield return Wait.Seconds(ReplaceDelay);
        Sparkles.SetActive(true);
        HomeUi.PlaySound("sparkle");
        yield return Flip(view.RewardImage.Owner, () => view.ShowReplacement(Prize));
        // The flip has used 0.32 of the 1.2 seconds, so 0.88 remain for looking at the
        // replacement.
        yield return Wait.Seconds(ReplaceTime - 2 * HalfTurnTime);
    }

    /// <summary>
    /// Levels and pieces have separate faces: an SSR level gets card_ssr, an SSR piece
    /// card_role_ssr. Goods without a rarity fall through to card_plain.
    /// </summary>
    private static (string Front, string Back) FacesOf(Prize prize)
    {
        var name = prize.Rarity switch
        {
            RarityLevel.SR => prize.IsLevel ? "card_special" : "card_role_sr",
            RarityLevel.SSR => prize.IsLevel ? "card_ssr" : "card_role_ssr",
            RarityLevel.SP => prize.IsLevel ? "card_sp" : "card_role_sp",
            _ => "card_plain",
        };
        return ($"{name}.png", $"{name}_back.png");
    }

    /// <summary>
    /// Narrows the item to no width, runs the callback while nothing can be seen, and widens it
    /// again. It ends at scale 1, whatever the scale was before.
    /// </summary>
    internal static IEnumerator Flip(SceneObject item, Action whenEdgeOn)
    {
        Animate.Scale(item, new Vector3(0, 1.08f, 1), HalfTurnTime).Ease(Ease.InQuad);
        yield return Wait.Seconds(HalfTurnTime);
        whenEdgeOn();
        // Ends the first animation, so that it can't compete with the next one for the same scale.
        Animate.Kill(item);
        Animate.Scale(item, 1, HalfTurnTime).Ease(Ease.OutBack);
        yield return Wait.Seconds(HalfTurnTime);
    }

    private void ShowFace(bool isUp)
    {
        BgImage.Owner.SetActive(isUp);
        BackImage.Owner.SetActive(!isUp);
    }

    private void OnBackClickCallBack() => Tapped.Raise();
}
