namespace Brenvale.Game.Profile;

/// <summary>What differs between heads, frames and cards; the rules of their red dots are the same.</summary>
internal abstract class LookKind(string seenKey)
{
    protected static PlayerHeadManager Catalogue => PlayerHeadManager.Instance;

    public abstract int Current { get; }

    /// <summary>Whether the player has been shown what this version added.</summary>
    protected abstract bool IsVersionSeen { get; }

    public abstract IEnumerable<Look> List();

    public abstract void Save(Look look);

    public abstract void ClearJustWon(Look look);

    public abstract void MarkVersionSeen();

    public bool HasRedDot(Look look) => IsJustWon(look) || (!IsVersionSeen && look.IsNew && !Seen(look).IsSet);

    public void MarkSeen(Look look)
    {
        if (!look.IsNew) return;

        Seen(look).IsSet = true;
        MarkVersionSeen();
    }

    /// <summary>Names the kit or event that gives a look; rows that name none get a general hint.</summary>
    protected static string SourceOf(int kitName) => kitName > 0
        ? $"{Texts.Get(kitName)}{Texts.Get(TextId.StoreKit)}{Texts.Get(TextId.LookExclusive)}"
        : Texts.Get(TextId.LookFromEvents);

    protected abstract bool IsJustWon(Look look);

    private StoredInt Seen(Look look) => new($"{seenKey}_{look.Key}", KeyStore.Account);
}
