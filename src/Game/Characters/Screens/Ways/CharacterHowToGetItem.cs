/*
 * Fills one row of a way list and carries out the tap on its button. Init must run before
 * SetBgColor and OnGotoBtnHandler, because both read the origin it stores and the handler also
 * reads the way and the character. A tap either asks the arena first or closes the listing
 * dialogs, leaves the character show and hands the way to CharacterWayRoutes.Open.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Home;

namespace Brenvale.Game.Characters;

/// <summary>One way to a character, its pieces or its kit, with the button that leads there.</summary>
public sealed class CharacterHowToGetItem : Component
{
    private const float ShadedRow = 239 / 255f;

    /// <summary>The picture of each way, by its number.</summary>
    public List<Sprite> Icons = [];

    public Image WayImage = null!;
    public Text NameText = null!;
    public SceneObject JumpBtn = null!;
    public SceneObject CanNotJumpBtn = null!;

    private CharacterWay way = null!;
    private CharacterData currentData = null!;
    private WayOrigin origin;

    public void Init(CharacterWay shown, CharacterData data, WayOrigin listedIn)
    {
        (way, currentData, origin) = (shown, data, listedIn);
        // A number outside the list falls back to the first picture, so Icons must hold at least
        // one entry.
        WayImage.Sprite = Icons.ElementAtOrDefault((int)way.Manner) ?? Icons[0];
        NameText.Text = Texts.Get(way.DescId);
        var isAvailable = CharacterWays.IsAvailable(way.Manner, data, origin);
        JumpBtn.SetActive(isAvailable);
        CanNotJumpBtn.SetActive(!isAvailable);
    }

    public void SetBgColor(int index)
    {
        // The left comparison is evaluated first, so rows with an even index are shaded in the pop
        // panel and odd ones elsewhere: index 0 gets 239/255 in PopPanel but 1 in KitDialog.
        var shade = index % 2 == 0 == (origin == WayOrigin.PopPanel) ? ShadedRow : 1;
        Get<Image>()!.Color = new Color(shade, shade, shade);
    }

    public void OnGotoBtnHandler()
    {
        // Close is passed on instead of run here, so the dialogs stay open if the arena answers
        // without a season.
        if (way.Manner is CharacterGetManner.Arena or CharacterGetManner.ArenaShop)
        {
            CharacterWayRoutes.OpenArenaStore(Close);
            return;
        }

        // The gallery stays open only for a pop panel way outside these five: MysteryStore keeps
        // it from PopPanel but closes it from PieceDialog.
        var leavesGallery = origin != WayOrigin.PopPanel || way.Manner is CharacterGetManner.GaCha or CharacterGetManner.DailyGaCha
            or CharacterGetManner.UnlockLevel or CharacterGetManner.SecondWorldCityGift or CharacterGetManner.SevenSign;
        Close();
        // The gallery closes before the route opens its screen. The Gift function is chosen last,
        // because the gacha panel is looked up after the route has asked for it.
        CharacterUi.LeaveShowFor(() => UIManager.Instance.GoTo(() =>
        {
            if (leavesGallery) HomeUi.Close(GameState.CharactorsPanel);
            CharacterWayRoutes.Open(way, currentData);
            if (origin == WayOrigin.UnivPieceDialog)
                HomeUi.Find<GachaPanel>(GameState.GachaPanel).OrNone()?.OpenFunctionTypeUI(OpenGachaFuncType.Gift);
        }));
    }

    private static void Close() => HomeUi.Close(
        GameState.AchievementCharactorPopPanel, GameState.CharacterHowToGetNeedKitDialog, GameState.CharacterHowToGetNeedPieceDialog,
        GameState.CharacterHowToGetUnivPieceDialog, GameState.CharactorUnivPieceExchangeDialog);
}
