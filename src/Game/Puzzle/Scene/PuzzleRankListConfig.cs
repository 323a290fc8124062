/*
 * Turns the object on the "Sign" layer into a small picture with the player's name, portrait and
 * rank. Init hides the sign and returns null when the current kit has no rank list to show;
 * otherwise it fills in the sign and points the sign's camera at a texture, which the caller gets.
 * This component owns that texture and destroys it with itself, so the caller must not use it for
 * longer.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Puzzle;

/// <summary>Fills the sign on a kit that shows the player's place on the rank list of the kit's activity.</summary>
public sealed class PuzzleRankListConfig : Component
{
    private const int PictureWidth = 512, PictureHeight = 256;
    private const float TextWidth = 0.5f, MostGrowth = 1.5f;
    private RenderTexture? picture;

    /// <summary>The picture that the sign's camera draws; none when the model has no sign or the player no place on it.</summary>
    public RenderTexture? Init(SceneObject go)
    {
        var sign = go.WithDescendants().FirstOrDefault(item => item.Layer == Layers.Find("Sign"));
        if (sign == null) return null;
        var kit = PlayerDataManager.Instance.CurrentKit;
        if (KitRankBoard.Of(kit)?.Sign is not { } list || !list.GetCanShowMyRankOnKit(kit))
        {
            sign.SetActive(false);
            return null;
        }

        ShowPlayer(sign);
        // An activity id that is not a number leaves the rank text as the model has it, while name
        // and portrait still appear.
        if (int.TryParse(list.GetActivityIdByKit(kit), out var activity))
        {
            var rank = UserDataManager.Instance.GetInt(list.MyRankListMyRank + list.GetRankListIdentifierID(activity), -1);
            Write(sign, "Sign_Text_NUM", " No." + rank);
        }

        return sign.GetBelow<Camera>(withInactive: true) is { } camera ? StartPicture(camera) : null;
    }

    protected override void OnDestroyed() => picture.OrNone()?.Destroy();

    private static void Write(SceneObject sign, string name, string text)
    {
        if (sign.FindDeep(name)?.Get<WorldText>() is not { } label) return;
        label.Text = text;
        // Fits the text just set to a width of 0.5, so the text must be assigned first. A width of
        // 1 gives scale 0.5; a width of 0.2 would give 2.5 and is held at 1.5, as is an empty
        // width, whose quotient is infinite.
        label.Owner.LocalScale = new Vector3(Math.Min(MostGrowth, TextWidth / label.LocalBounds.Size.X));
    }

    private void ShowPlayer(SceneObject sign)
    {
        var (player, heads) = (PlayerDataManager.Instance, PlayerHeadManager.Instance);
        Write(sign, "Sign_Text", ProfileUi.ShownName(player.GetPlayerName(), ProfileUi.MyId));
        if (sign.FindDeep("Sign_HeadIcon")?.Get<SpriteRenderer>() is { } frame)
        {
            frame.Sprite = heads.GetPlayerAvatarFrameSprite(player.GetPlayerIconBg(SceneVipEffectController.IsVip).ToString()).OrNone()
                ?? heads.GetPlayerAvatarFrameSprite(default(PlayerIconBg).ToString());
        }

        if (sign.FindDeep("Sign_Head")?.Get<SpriteRenderer>() is { } head)
            head.Sprite = heads.GetPlayerAvatarSprite(player.GetPlayerIcon().ToString());
    }

    private RenderTexture StartPicture(Camera camera)
    {
        // A second Init draws into the same texture, so just one has to be destroyed.
        picture ??= new RenderTexture(PictureWidth, PictureHeight) { IsSmooth = true };
        (camera.Target, camera.Mask, camera.Enabled) = (picture, Layers.Mask("Sign"), true);
        return picture;
    }
}
