/*
 * Checks the pools of scene objects in PoolManager and the pool of plain objects in ObjectPool.
 * The constructor describes a pool but doesn't make it: GetOrCreateObjectFromPool does that on its
 * first call, and Take then asks for further objects by name alone. A test that calls Take first
 * therefore meets a missing pool.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class PoolTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly PoolManager pools = new SceneObject("Pools").Add<PoolManager>();
    private readonly PoolInfo heads;

    public PoolTests()
    {
        var template = new SceneObject("Head");
        template.Add<Head>();
        heads = new PoolInfo { PoolName = PoolName.PlayerHead, Prefab = template, InitSize = 1, Tag = PoolTag.CLEARE_ON_SWITCH_SCENE };
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void AReturnedObjectIsHandedOutAgainAndAnEmptyPoolMakesAnother()
    {
        var first = pools.GetOrCreateObjectFromPool(heads)!;
        // InitSize is 1 and first has taken that object, so this call finds the pool empty and has
        // to make another.
        var second = Take()!;
        Assert.NotSame(first, second);
        Assert.Equal(Vector3.One, second.Owner.Position);

        pools.ReturnObjectToPool(first);
        Assert.False(first.Owner.IsActive);
        // A second return must only log. If it stored the object again, the two calls of Take
        // below would both hand out first.
        pools.ReturnObjectToPool(first);
        Assert.Contains("is already in pool", game.App.Log.Lines[^1].Text);
        Assert.Same(first, Take());
        Assert.NotSame(first, Take());

        // A return goes by the object's own PoolName, so under another name it isn't taken in and
        // stays active.
        second.PoolName = PoolName.PlayerCard;
        pools.ReturnObjectToPool(second);
        Assert.True(second.Owner.IsActive);
    }

    [Fact]
    public void ASharedObjectStaysInItsPool()
    {
        pools.ReturnObjectToPool(pools.GetOrCreateObjectFromPool(heads));
        var shared = Take(isShared: true);
        Assert.Same(shared, Take(isShared: true));
        // An ordinary request still gets the shared object, which shows that sharing left it in
        // the pool.
        Assert.Same(shared, Take());
    }

    [Fact]
    public void EmptyingAPoolSparesWhatIsInUse()
    {
        var used = pools.GetOrCreateObjectFromPool(heads)!;
        var idle = Take()!;
        pools.ReturnObjectToPool(idle);
        pools.ReleasePoolByTag(PoolTag.CLEARE_ON_SWITCH_SCENE);
        game.App.Frames();
        // The variable still holds a reference, so this relies on an equality that counts a
        // destroyed object as null.
        Assert.True(idle == null);
        Assert.True(used != null);
        Assert.NotNull(Take());
    }

    [Fact]
    public void WhatHasNoPoolIsRefusedWithAWord()
    {
        Assert.Null(Take());
        game.App.ExpectError("Invalid pool name specified: PlayerHead");
        heads.Prefab = new SceneObject("Plain");
        heads.InitSize = 0;
        Assert.Null(pools.GetOrCreateObjectFromPool(heads));
        game.App.ExpectError("no component that can be pooled");
    }

    [Fact]
    public void APlainObjectIsNeverGivenToTwo()
    {
        var pool = ObjectPool<Letter>.Instance;
        var (first, second) = (pool.Get(), pool.Get());
        pool.Release(first);
        pool.Release(second);
        // By now second was released last, so the check has to look further than the newest object
        // in the pool.
        pool.Release(first);
        pool.Release(null);
        game.App.ExpectError("Try to release Obj that had been released!");
        Assert.Equal((2, 2, 0), (pool.AllCount, pool.InactiveCount, pool.ActiveCount));
        Assert.NotSame(pool.Get(), pool.Get());
        // The refused release left no word in the diary; the last init comes from the line above.
        Assert.Equal("init release init", first.Diary);
    }

    private PoolObject? Take(bool isShared = false) =>
        pools.GetObjectFromPool(PoolName.PlayerHead, Vector3.One, Quaternion.Identity, isShared);

    private sealed class Head : PoolObject
    {
        public override void Reset()
        {
        }
    }

    private sealed class Letter : IPoolObj
    {
        public string Diary { get; private set; } = "";

        public void Init() => Diary = $"{Diary} init".Trim();

        public void Release() => Diary += " release";
    }
}
