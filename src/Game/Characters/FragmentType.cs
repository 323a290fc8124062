namespace Brenvale.Game.Characters;

/// <summary>The fragments that the fortune tower hands out; the stored numbers have gaps.</summary>
public enum FragmentType
{
    None = 0,
    FortuneCoin = 1,
    Fortune_Cmn1_SilverCoin = 7,
    Fortune_Cmn2_Stamp = 8,
    Fortune_Cmn3_Balloon = 9,
    Fortune_Petra_CharactorFrag = 25,
    Fortune_Petra_LuxuryFrag = 26,
    Fortune_Special_Frag = 74,
    Fortune_Special_RareFrag = 75,
    Fortune_Charactor_NormalFrag = 76,
}
