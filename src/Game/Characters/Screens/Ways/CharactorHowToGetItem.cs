/*
 * Presents one way as a list row and takes the player there when its button is tapped. Init stores
 * the way, the character and the listing origin, and has to come before the other two public
 * methods, which depend on them. Arena ways go to CharacterWayRoutes.OpenArenaStore; the others
 * close the dialogs, leave the show and continue in CharacterWayRoutes.Open.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Home;

namespace Brenvale.Game.Characters;

/// <summary>One way to a character, its pieces or its kit, with the button that leads there.</summary>
public sealed class CharactorHowToGetItem : Component
{
    private const float ShadedRow = 239 / 255f;

    /// <summary>The picture of each way, by its number.</summary>
    public List<Sprite> Icons = [];

    public Image wayImage = null!;
    public Text nameText = null!;
    public SceneObject jumpBtn = null!;
    public SceneObject canNotJumBtn = null!;

    private CharactorWay way = null!;
    private CharactorData currentData = null!;
    private WayOrigin origin;

    public void Init(CharactorWay shown, CharactorData data, WayOrigin listedIn)
    {
        (way, currentData, origin) = (shown, data, listedIn);
        // The first picture stands in for a manner whose number is beyond the list, so an empty
        // Icons would fail here.
        wayImage.Sprite = Icons.ElementAtOrDefault((int)way.Manner) ?? Icons[0];
        nameText.Text = Texts.Get(way.DescId);
        var isAvailable = CharacterWays.IsAvailable(way.Manner, data, origin);
        jumpBtn.SetActive(isAvailable);
        canNotJumBtn.SetActive(!isAvailable);
    }

    public void SetBgColor(int index)
    {
        // Reads as (index is even) == (origin is PopPanel). Index 1 is therefore white in PopPanel
        // and shaded to 239/255 in PieceDialog.
        var shade = index % 2 == 0 == (origin == WayOrigin.PopPanel) ? ShadedRow : 1;
        Get<Image>()!.Color = new Color(shade, shade, shade);
    }

    public void OnGotoBtnHandler()
    {
        // The arena has to answer before anything closes, so Close travels along as a callback and
        // is not run if no season comes back.
        if (way.Manner is CharactorGetManner.Arena or CharactorGetManner.ArenaShop)
        {
            CharacterWayRoutes.OpenArenaStore(Close);
            return;
        }

        // Any origin but PopPanel closes the gallery. From PopPanel these five manners do so too,
        // while Tower, for instance, leaves it open.
        var leavesGallery = origin != WayOrigin.PopPanel || way.Manner is CharactorGetManner.GaCha or CharactorGetManner.DailyGaCha
            or CharactorGetManner.UnlockLevel or CharactorGetManner.SecondWorldCityGift or CharactorGetManner.SevenSign;
        Close();
        // The steps inside are ordered: gallery closed, route opened, and only then the gacha
        // panel searched for, which for a universal piece is switched to Gift if it is found.
        CharacterUi.LeaveShowFor(() => UIManager.Instance.GoTo(() =>
        {
            if (leavesGallery) HomeUi.Close(GameState.CharactorsPanel);
            CharacterWayRoutes.Open(way, currentData);
            if (origin == WayOrigin.UnivPieceDialog)
                HomeUi.Find<GachaPanel>(GameState.GachaPanel).OrNone()?.OpenFuctionTypeUI(OpenGachaFuncType.Gift);
        }));
    }

    private static void Close() => HomeUi.Close(
        GameState.AchievementCharactorPopPanel, GameState.CharacterHowToGetNeedKitDialog, GameState.CharacterHowToGetNeedPieceDialog,
        GameState.CharacterHowToGetUnivPieceDialog, GameState.CharactorUnivPieceExchangeDialog);
}
