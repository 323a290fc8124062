/*
 * Adds names, pictures and flower goods to the main properties as extension members, so that the
 * garden's panels can ask the enum value itself. All lists the six properties that have flowers of
 * their own; BF has only a name.
 */
using System.Collections.Immutable;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>The names, pictures and flowers of the main properties.</summary>
public static class MainProperties
{
    private const string Sheet = "TextureUI/Properties/";

    /// <summary>
    /// The order counts: GardenPlayerSetup raises the first four, and its exchange lists follow it
    /// too.
    /// </summary>
    public static ImmutableArray<CTreeMainPropertiesType> All { get; } =
    [
        CTreeMainPropertiesType.RW, CTreeMainPropertiesType.LS, CTreeMainPropertiesType.KJ,
        CTreeMainPropertiesType.YS, CTreeMainPropertiesType.CZ, CTreeMainPropertiesType.ZR,
    ];

    /// <summary>
    /// FlowerOf counts from RW, so the flowers in GoodsType must follow each other in the order of
    /// the properties, for garden and greenhouse alike. A property two numbers after RW gets the
    /// goods two after Flow_Cultural.
    /// </summary>
    extension(CTreeMainPropertiesType property)
    {
        /// <summary>The number of its name's text; -1 for none.</summary>
        public int NameId => property switch
        {
            CTreeMainPropertiesType.RW => TextId.PropertyCulture,
            CTreeMainPropertiesType.LS => TextId.PropertyHistory,
            CTreeMainPropertiesType.KJ => TextId.PropertyScience,
            CTreeMainPropertiesType.YS => TextId.PropertyArt,
            CTreeMainPropertiesType.CZ => TextId.PropertyCreation,
            CTreeMainPropertiesType.ZR => TextId.PropertyNature,
            CTreeMainPropertiesType.BF => TextId.PropertyAllFlowers,
            _ => -1,
        };

        // Without a text number the name is empty, so -1 is never looked up.
        public string Name => property.NameId > 0 ? Texts.Get(property.NameId) : "";

        // The enum member's name is the file name: RW loads TextureUI/Properties/RW. Renaming a
        // member therefore loses its picture.
        public Sprite? Picture => property is CTreeMainPropertiesType.NONE or CTreeMainPropertiesType.BF
            ? null
            : Resources.Load<Sprite>(Sheet + property);

        /// <summary>The goods that the garden grows for it, or the greenhouse.</summary>
        public GoodsType FlowerOf(bool isGreenhouse) =>
            (isGreenhouse ? GoodsType.Flow_Cultural2 : GoodsType.Flow_Cultural) + (property - CTreeMainPropertiesType.RW);
    }
}
