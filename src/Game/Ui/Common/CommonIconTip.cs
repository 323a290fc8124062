using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Ui;

/// <summary>A bubble that explains a reward, a level or a kit. The screen that has it puts it above what was tapped.</summary>
public sealed class CommonIconTip : Component
{
    private const float ArrowLeft = -140;
    private const float ArrowRight = 142;
    private const float ArrowRightOfLevels = 70;

    public SceneObject bg1 = null!;
    public SceneObject bg2 = null!;
    public SceneObject arrowObj = null!;
    public Text titleText = null!;
    public Text desText = null!;
    public Text singleDesText = null!;
    public Text puzzleNameText = null!;

    private Vector3 m_gamePos;
    private Vector3 m_arrowPos;
    private bool _isLevel;

    /// <param name="levelId">The level that is explained; 0 for goods.</param>
    public void Init(string rewardName, string des, int levelId, int kitId = 0)
    {
        _isLevel = levelId >= 1;
        bg1.SetActive(!_isLevel);
        bg2.SetActive(_isLevel);
        if (_isLevel) puzzleNameText.Text = NameOfLevel(rewardName, levelId, kitId);

        var hasBoth = rewardName != "" && des != "";
        titleText.Owner.SetActive(hasBoth);
        desText.Owner.SetActive(hasBoth);
        singleDesText.Owner.SetActive(!hasBoth);
        (titleText.Text, desText.Text) = (rewardName, des);
        singleDesText.Text = rewardName != "" ? rewardName : des;
        (m_gamePos, m_arrowPos) = (Owner.LocalPosition, arrowObj.LocalPosition);
    }

    public void OnTipBgBtnClick() => Owner.SetActive(false);

    /// <summary>Moves the bubble aside, away from the edge of the screen; its arrow stays where it points.</summary>
    public void SetMaginX(float marginX)
    {
        Owner.LocalPosition = new Vector3(m_gamePos.X + marginX, m_gamePos.Y, 0);
        var arrow = Math.Clamp(m_arrowPos.X - marginX, ArrowLeft, _isLevel ? ArrowRightOfLevels : ArrowRight);
        arrowObj.LocalPosition = new Vector3(arrow, m_arrowPos.Y, 0);
    }

    private static string NameOfLevel(string level, int levelId, int kitId)
    {
        var player = PlayerDataManager.Instance;
        if (player.GetKitDataById((Kit)kitId) is { } kit)
            return $"<b>{LanguageManager.Instance.GetInfoByID(kit.SimplifyNameId)}</b>\n - {level}";
        return player.getLevelDataByID((PuzzleName)levelId) is { cityIndex: not 0 } data
            ? $"{NameOfCity((int)data.cityIndex)}\n - {level}"
            : level;
    }

    private static string NameOfCity(int city)
    {
        var (player, second) = (PlayerDataManager.Instance, SecondWorldManager.Instance);
        var isSecond = second.IsSecondWorldCity(city);
        var (world, number) = isSecond ? ("II", second.GetIdByCityId(city)) : ("I", player.GetFirstWorldCityNo((City)city));
        var data = isSecond ? player.GetSecondWorldCityById(city) : player.GetCityById(city);
        return $"{world}-{number}. {U2Utils.ReplaceSpace(Texts.Get(data?.cityNameId ?? 0))}";
    }
}
