using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Names that the tower's screens share.</summary>
internal static class FortuneTexts
{
    private static FortuneManager Tower => FortuneManager.Instance;

    public static string TowerName => Texts.Get(Tower.GetActivityNameLanguageId());

    /// <summary>Leads to the wheel when the tower has nothing left to give.</summary>
    public static string OnlyWheelLeft => Texts.Get(TextId.FortuneOnlyWheelLeft, TowerName, Tower.GetHerHeadName());

    /// <param name="floorId">From 0.</param>
    public static string Floor(int floorId) => Texts.Get(TextId.FortuneFloor, floorId + 1);

    /// <summary>The name of a fragment; empty for anything else.</summary>
    public static string Fragment(int id) => (FragmentType)id switch
    {
        FragmentType.Fortune_Cmn1_SilverCoin => Texts.Get(TextId.FortuneCoinName),
        FragmentType.Fortune_Cmn2_Stamp => Texts.Get(TextId.FortuneStampName),
        FragmentType.Fortune_Cmn3_Balloon => Texts.Get(TextId.FortuneBalloonName),
        FragmentType.Fortune_Special_Frag => Texts.Get(TextId.FortuneKeyName),
        FragmentType.Fortune_Special_RareFrag => Texts.Get(TextId.FortuneCrownName),
        _ => "",
    };

    public static string Character(CharacterForm form) => Tower.Character?.GetName(form) ?? "";
}
