using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Ui;

/// <summary>A bubble that explains a reward or a level. The screen that has it puts it above what was tapped.</summary>
public sealed class CommonIconTip : Component
{
    private const float ArrowLeft = -140;
    private const float ArrowRight = 142;
    private const float ArrowRightOfLevels = 70;

    public SceneObject Bg1 = null!;
    public SceneObject Bg2 = null!;
    public SceneObject ArrowObj = null!;
    public Text TitleText = null!;
    public Text DesText = null!;
    public Text SingleDesText = null!;
    public Text PuzzleNameText = null!;

    private Vector3 gamePos;
    private Vector3 arrowPos;
    private bool isLevel;

    /// <param name="levelId">The level that is explained; 0 for goods.</param>
    /// <param name="kit">The kit that is named with the level, in place of its city.</param>
    public void Init(string rewardName, string des, int levelId, Kit kit = Kit.None)
    {
        isLevel = levelId >= 1;
        Bg1.SetActive(!isLevel);
        Bg2.SetActive(isLevel);
        if (isLevel) PuzzleNameText.Text = NameOfLevel(rewardName, levelId, kit);

        var hasBoth = rewardName != "" && des != "";
        TitleText.Owner.SetActive(hasBoth);
        DesText.Owner.SetActive(hasBoth);
        SingleDesText.Owner.SetActive(!hasBoth);
        (TitleText.Text, DesText.Text) = (rewardName, des);
        SingleDesText.Text = rewardName != "" ? rewardName : des;
        (gamePos, arrowPos) = (Owner.LocalPosition, ArrowObj.LocalPosition);
    }

    public void OnTipBgBtnClick() => Owner.SetActive(false);

    /// <summary>Moves the bubble aside, away from the edge of the screen; its arrow stays where it points.</summary>
    public void SetMarginX(float marginX)
    {
        Owner.LocalPosition = new Vector3(gamePos.X + marginX, gamePos.Y, 0);
        var arrow = Math.Clamp(arrowPos.X - marginX, ArrowLeft, isLevel ? ArrowRightOfLevels : ArrowRight);
        ArrowObj.LocalPosition = new Vector3(arrow, arrowPos.Y, 0);
    }

    private static string NameOfLevel(string level, int levelId, Kit kit)
    {
        var player = PlayerDataManager.Instance;
        if (player.GetKitDataById(kit) is { } known) return $"<b>{Texts.Get(known.KitNameID)}</b>\n - {level}";
        return player.GetLevelDataById((PuzzleName)levelId) is { CityIndex: not 0 } data
            ? $"{NameOfCity((int)data.CityIndex)}\n - {level}"
            : level;
    }

    private static string NameOfCity(int city)
    {
        var (player, second) = (PlayerDataManager.Instance, SecondWorldManager.Instance);
        var isSecond = second.IsSecondWorldCity(city);
        var (world, number) = isSecond ? ("II", second.GetIdByCityId(city)) : ("I", player.GetFirstWorldCityNo((City)city));
        var data = isSecond ? player.GetSecondWorldCityById(city) : player.GetCityById(city);
        return $"{world}-{number}. {U2Utils.ReplaceSpace(Texts.Get(data?.CityNameId ?? 0))}";
    }
}
