/*
 * Keeps the server's figures for one character, which change only through the update methods
 * because the setters are private. SetSimpleData fills part of them from the login record,
 * UpdateInfo goes through the full set, and UpdateCharacterBaseInfo and UpdateBaseAttriInfo touch
 * just a few. Lists are copied out of the messages, so a later change to a message's list does not
 * reach this state. UpdateInfo hands the knowledge part to UpdateKnowledge, which also keeps the
 * previous map so that before and after can be compared.
 */
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>The part of a character's record that the server owns; all zero or empty until its first update.</summary>
public abstract class CharacterProgress
{
    public const int Continents = 7;

    public List<CharacterForm> AvatarUnlockList { get; private set; } = [];
    public int MainPropertyScore { get; private set; }
    public List<int> RedPointList { get; private set; } = [];

    public int CurrentLevel { get; private set; }
    public int LevelCurExp { get; private set; }
    public int NextLevelExp { get; private set; }
    public int MaxLevel { get; private set; }
    public List<CBagItem> LevelUpItemList { get; private set; } = [];
    public List<int> BaseAttribList { get; private set; } = [];

    /// <summary>The attributes after the next level, not the gains.</summary>
    public List<int> AttribAddList { get; private set; } = [];

    /// <summary>The star that the next level requires.</summary>
    public int LimitStarLevel { get; private set; }
    public int LimitStarSubLevel { get; private set; }

    public int StarLevel { get; private set; }
    public int StarSubLevel { get; private set; }
    public int MaxStarLevel { get; private set; }
    public int MaxSubStarLevel { get; private set; }
    public List<CBagItem> StarUpItemList { get; private set; } = [];
    public int StarBaseVal { get; private set; }

    /// <summary>The rate after the next star step, not the gain.</summary>
    public int StarAddVal { get; private set; }

    /// <summary>The level that the next star step requires.</summary>
    public int LimitLevel { get; private set; }

    public int CurView { get; private set; }
    public int MaxView { get; private set; }

    /// <summary>The star that opens knowledge, or -1 once it is open.</summary>
    public int UnlockView { get; private set; }
    public int UnlockSubView { get; private set; }
    public List<CBagItem> ViewItemList { get; private set; } = [];
    public List<int> CurViewAttributes { get; private set; } = [];
    public List<int> NextViewAttributes { get; private set; } = [];

    /// <summary>0 for a continent that is dark.</summary>
    public int[] SevenContinentArray { get; private set; } = new int[Continents];
    /// <summary>
    /// Zero-based positions of the zeros in the map. It is also empty when the last update brought
    /// no full map, although the array is then all zeros too.
    /// </summary>
    public List<int> SevenContinentArrayOfUnLight { get; private set; } = [];

    /// <summary>The continents that were dark before the last update.</summary>
    public List<int> SevenContinentArrayOfPreUnLight { get; private set; } = [];

    /// <summary>The continent before the last knowledge step and the one after it; 9 for none.</summary>
    public int[] SevenContinentsIndex { get; private set; } = [9, 9];
    public int[] SevenContinentsIndexOfPreUnlight { get; private set; } = [9, 9];

    public int CurAstrology { get; private set; }
    public int MaxAstrology { get; private set; }
    public List<CBagItem> AstrologyItemList { get; private set; } = [];
    public int CurAstrologyAttributes { get; private set; }
    public int NextAstrologyAttributes { get; private set; }

    /// <summary>
    /// Both limits start at 0 and only UpdateInfo sets them, so this stays false after a login
    /// record alone.
    /// </summary>
    public bool IsKnowledgeOpen() => UnlockView == -1 && UnlockSubView == -1;

    public void UpdateInfo(CharactorInfo info)
    {
        (MainPropertyScore, RedPointList, AvatarUnlockList) = (info.mainUp, [.. info.redPointList], Forms(info.avatarUnLockList));
        CurrentLevel = info.level;
        LevelCurExp = info.levelCurExp;
        NextLevelExp = info.nextExp;
        MaxLevel = info.maxLevel;
        (BaseAttribList, AttribAddList) = ([.. info.baseAttribList], [.. info.attribAddList]);
        (StarLevel, StarSubLevel) = (info.starLevel, info.starSubLevel);
        (MaxStarLevel, MaxSubStarLevel) = (info.maxStarLevel, info.maxSubStarLevel);
        (StarBaseVal, StarAddVal) = (info.baseStarRate, info.starAddRate);
        (LevelUpItemList, StarUpItemList) = ([.. info.levelUpItemList], [.. info.starUpItemList]);
        (LimitLevel, LimitStarLevel, LimitStarSubLevel) = (info.limitLevel, info.limitStarLevel, info.limitStarSubLevel);
        UpdateKnowledge(info);
        (CurAstrology, MaxAstrology, AstrologyItemList) = (info.curAstrology, info.maxAstrology, [.. info.astrologyItemList]);
        (CurAstrologyAttributes, NextAstrologyAttributes) = (info.curAstrologyAttributes, info.nextAstrologyAttributes);
    }

    /// <summary>Takes the short record that comes with the login.</summary>
    public void SetSimpleData(CharactorSynData data)
    {
        (CurrentLevel, StarLevel, StarSubLevel) = (data.level, data.starLevel, data.starSubLevel);
        AvatarUnlockList = Forms(data.avatarUnLockList);
        (LevelUpItemList, StarUpItemList) = ([.. data.levelUpItemList], [.. data.starUpItemList]);
        (LimitLevel, LimitStarLevel, LimitStarSubLevel) = (data.limitLevel, data.limitStarLevel, data.limitStarSubLevel);
        (MaxLevel, MaxStarLevel, MaxSubStarLevel) = (data.maxLevel, data.maxStarLevel, data.maxSubStarLevel);
        (MaxAstrology, AstrologyItemList) = (data.maxAstrology, [.. data.astrologyItemList]);
        (MaxView, ViewItemList, CurViewAttributes) = (data.maxView, [.. data.viewItemList], [.. data.curViewAttributes]);
        (BaseAttribList, CurAstrologyAttributes) = ([.. data.baseAttribList], data.curAstrologyAttributes);
        // The login record sends knowledge as a text with one character per step, and the '1's are
        // counted: "1101000" gives 3. A text without a '1' leaves CurView as it was.
        if (data.curView.Contains('1')) CurView = data.curView.Count(step => step == '1');
    }

    /// <summary>
    /// Resets only level, stars, unlocked forms and the two item lists; limits, attributes,
    /// knowledge and astrology keep their values.
    /// </summary>
    public void ClearSimpleData()
    {
        (CurrentLevel, StarLevel, StarSubLevel) = (1, 0, 0);
        (AvatarUnlockList, LevelUpItemList, StarUpItemList) = ([], [], []);
    }

    /// <summary>
    /// A partial update: the sub-star, unlocked forms, limits and item lists stay as the last
    /// fuller record left them.
    /// </summary>
    public void UpdateCharacterBaseInfo(BaseCharInfo info)
    {
        CurrentLevel = info.level;
        StarLevel = info.starLevel;
        MaxStarLevel = info.maxStarLevel;
        RedPointList = [.. info.redPointList];
        (CurView, CurAstrology, MainPropertyScore) = (info.curView, info.curAstrology, info.mainUp);
    }

    public void UpdateBaseAttriInfo(List<int> attributes) => BaseAttribList = [.. attributes];

    /// <summary>
    /// The cast checks nothing, so a number without a named form stays in the list as it is.
    /// </summary>
    private static List<CharacterForm> Forms(List<int> forms) => forms.ConvertAll(form => (CharacterForm)form);

    /// <summary>
    /// Turns each character into its digit, so "1020111" becomes 1, 0, 2, 0, 1, 1, 1. A text
    /// shorter than the count gives a shorter array, which is why callers check the length first.
    /// </summary>
    private static int[] Digits(string text, int count) => [.. text.Take(count).Select(digit => digit - '0')];

    private void UpdateKnowledge(CharactorInfo info)
    {
        CurView = info.curView;
        MaxView = info.maxView;
        UnlockView = info.unlockView;
        UnlockSubView = info.unlockSubView;
        ViewItemList = [.. info.viewItemList];
        (CurViewAttributes, NextViewAttributes) = ([.. info.curViewAttributes], [.. info.nextViewAttributes]);

        // A text of fewer than seven characters counts as no map: the array becomes all zeros, but
        // the dark list below becomes empty instead of naming all seven.
        var hasMap = info.sevenContinents.Length >= Continents;
        SevenContinentArray = hasMap ? Digits(info.sevenContinents, Continents) : new int[Continents];
        // Must run before the next assignment, or the old dark list is lost. Sharing the reference
        // is enough, because the next line builds a new list and does not edit this one. With the
        // map 1, 0, 2, 0, 1, 1, 1 that new list is 1 and 3.
        SevenContinentArrayOfPreUnLight = SevenContinentArrayOfUnLight;
        SevenContinentArrayOfUnLight = hasMap ? [.. Enumerable.Range(0, Continents).Where(index => SevenContinentArray[index] == 0)] : [];
        // The copy is taken on each update, even if the new text is too short to replace the
        // index. The previous and current pairs then hold equal values, yet remain separate
        // arrays.
        SevenContinentsIndexOfPreUnlight = [.. SevenContinentsIndex];
        if (info.sevenContinentsIndex.Length >= 2) SevenContinentsIndex = Digits(info.sevenContinentsIndex, 2);
    }
}
