using System.Collections.Frozen;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Assets;

/// <summary>Which bundles a level or a jigsaw has.</summary>
public static class BundleNames
{
    // The runtime drops its own table of an enumeration's names in garbage collections; rebuilding this one costs milliseconds.
    private static readonly FrozenDictionary<int, string> LevelNames =
        Enum.GetNames<PuzzleName>().Zip((int[])Enum.GetValuesAsUnderlyingType<PuzzleName>())
            .ToFrozenDictionary(level => level.Second, level => level.First);

    private static LocalModelManager Tables => LocalModelManager.Instance;

    /// <summary>Bundle names are lower-case and have no dotless i.</summary>
    public static string Normalize(string name) => name.ToLowerInvariant().Replace('ı', 'i');

    /// <summary>The level's scene with its 3D model.</summary>
    public static string Scene(PuzzleName level) => "level" + Model(level);

    /// <summary>The picture of the level's card; the sprite has the same name.</summary>
    public static string Model(PuzzleName level) => Normalize(LevelNames.GetValueOrDefault((int)level) ?? $"{(int)level}");

    /// <summary>The picture of the level's card in grey; the sprite has the same name.</summary>
    public static string Gray(PuzzleName level) => Model(level) + "_gray";

    /// <summary>One sheet of tray pictures.</summary>
    public static string Part(PuzzleName level, int index) => $"{Model(level)}_{index}";

    public static IEnumerable<string> Parts(PuzzleName level) =>
        Enumerable.Range(0, Tables.LevelConfig_Level.GetBeanById((int)level)?.TextureNum ?? 0).Select(index => Part(level, index));

    /// <summary>What is needed to play the level.</summary>
    public static IEnumerable<string> ToPlay(PuzzleName level) => Parts(level).Append(Scene(level));

    /// <summary>The card pictures and the character that belongs to the level, if any.</summary>
    public static IEnumerable<string> ToShow(PuzzleName level) =>
        Character(level) is { } character ? [Model(level), character, Gray(level)] : [Model(level), Gray(level)];

    public static string? Character(PuzzleName level) =>
        Tables.LevelConfigCharactor_LevelCharacter.GetBeanById((int)level) is { CharactorId: > 0 } link
            ? Normalize(((CharacterEnum)link.CharactorId).ToString())
            : null;

    /// <summary>The pictures of a jigsaw's pieces.</summary>
    public static IEnumerable<string> JigsawPieces(JigsawPuzzleEnumName jigsaw) =>
        Enumerable.Range(0, JigsawPuzzleManager.Instance.GetTextureNum(jigsaw)).Select(index => Normalize($"PT_B_{jigsaw}_{index}"));

    /// <summary>The jigsaw's picture on a button.</summary>
    public static string JigsawButton(JigsawPuzzleEnumName jigsaw, bool isGray) => Normalize($"PT_RBtn_{jigsaw}{(isGray ? "_gray" : "")}");

    /// <summary>The jigsaw's picture on a card.</summary>
    public static string JigsawIcon(JigsawPuzzleEnumName jigsaw, bool isGray) => Normalize($"PT_S_{jigsaw}{(isGray ? "_gray" : "")}");

    /// <summary>The picture to look at while one solves the jigsaw.</summary>
    public static string JigsawDrawing(JigsawPuzzleEnumName jigsaw) => Normalize($"PT_Draw_{jigsaw}");

    public static string JigsawShare(JigsawPuzzleEnumName jigsaw) => Normalize($"QM_Share_{jigsaw}");

    public static IEnumerable<string> Jigsaw(JigsawPuzzleEnumName j) =>
    [
        .. JigsawPieces(j), JigsawButton(j, true), JigsawButton(j, false), JigsawDrawing(j), JigsawIcon(j, true), JigsawIcon(j, false),
        JigsawShare(j),
    ];
}
