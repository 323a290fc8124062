using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Brenvale.Engine;

/// <summary>
/// Packs the same samples with all sixteen step sizes at once, one in each lane of a vector. Each lane guesses and learns like the
/// <see cref="SamplePredictor"/> that will read the file.
/// </summary>
internal struct StepTrials
{
    private const int StepCount = 16;

    /// <summary>Weights whose squares add up to more than this come near to what a file can hold.</summary>
    private const int MostWeight = 0x8FF;
    private const int WeightShift = 18;

    // How far from the guess the four values on one side of it lie.
    private static readonly Vector512<int> First = DistancesOf(0);
    private static readonly Vector512<int> Second = DistancesOf(2);
    private static readonly Vector512<int> Third = DistancesOf(4);
    private static readonly Vector512<int> Fourth = DistancesOf(6);

    private (Vector512<int> A, Vector512<int> B, Vector512<int> C, Vector512<int> D) heard;
    private (Vector512<int> A, Vector512<int> B, Vector512<int> C, Vector512<int> D) weights;
    private Vector512<ulong> lowerErrors;
    private Vector512<ulong> upperErrors;

    public StepTrials(in SamplePredictor start)
    {
        heard = Spread(start.Heard);
        weights = Spread(start.Weights);
    }

    /// <summary>The step size that missed the samples by least.</summary>
    public readonly int Best
    {
        get
        {
            Span<ulong> errors = stackalloc ulong[StepCount];
            lowerErrors.CopyTo(errors);
            upperErrors.CopyTo(errors[(StepCount / 2)..]);
            var best = 0;
            for (var step = 1; step < StepCount; step++)
            {
                if (errors[step] < errors[best]) best = step;
            }

            return best;
        }
    }

    /// <summary>The value that comes nearest to the sample: the even ones lie above the guess, the odd ones below.</summary>
    public Vector512<int> Pack(int sample)
    {
        var guess = (heard.A * weights.A + heard.B * weights.B + heard.C * weights.C + heard.D * weights.D) >> SamplePredictor.GuessShift;
        var miss = Vector512.Create(sample) - guess;
        var isBelow = Vector512.LessThan(miss, Vector512<int>.Zero);
        var distance = Vector512.Abs(miss) * 2;
        var isSecond = Vector512.GreaterThan(distance, First + Second);
        var isThird = Vector512.GreaterThan(distance, Second + Third);
        var isFourth = Vector512.GreaterThan(distance, Third + Fourth);
        var taken = Vector512.ConditionalSelect(isSecond, Second, First);
        taken = Vector512.ConditionalSelect(isThird, Third, taken);
        taken = Vector512.ConditionalSelect(isFourth, Fourth, taken);

        // A lane that is true counts as -1.
        var difference = (taken ^ isBelow) - isBelow;
        var result = Vector512.Min(
            Vector512.Max(guess + difference, Vector512.Create((int)short.MinValue)), Vector512.Create((int)short.MaxValue));
        AddSquares(Vector512.Create(sample) - result);
        AddSquares(Strain());
        Learn(result, difference);
        return (isSecond + isThird + isFourth) * -2 - isBelow;
    }

    private static Vector512<int> DistancesOf(int value) =>
        Vector512.Create([.. Enumerable.Range(0, StepCount).Select(step => Qoa.DifferencesOf(step)[value])]);

    private static (Vector512<int> A, Vector512<int> B, Vector512<int> C, Vector512<int> D) Spread((int A, int B, int C, int D) four) =>
        (Vector512.Create(four.A), Vector512.Create(four.B), Vector512.Create(four.C), Vector512.Create(four.D));

    /// <summary>Numbers of up to 16 bits.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void AddSquares(Vector512<int> numbers)
    {
        var (lower, upper) = Vector512.Widen((numbers * numbers).AsUInt32());
        lowerErrors += lower;
        upperErrors += upper;
    }

    /// <summary>Grows when the weights come near to what a file can hold.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private readonly Vector512<int> Strain()
    {
        var (a, b, c, d) = (Square(weights.A), Square(weights.B), Square(weights.C), Square(weights.D));
        var rest = Vector512.Create((1u << WeightShift) - 1);
        var sum = (a >> WeightShift) + (b >> WeightShift) + (c >> WeightShift) + (d >> WeightShift)
            + (((a & rest) + (b & rest) + (c & rest) + (d & rest)) >> WeightShift);
        return Vector512.Max(sum.AsInt32() - Vector512.Create(MostWeight), Vector512<int>.Zero);
    }

    private static Vector512<uint> Square(Vector512<int> numbers) => (numbers * numbers).AsUInt32();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void Learn(Vector512<int> sample, Vector512<int> difference)
    {
        var change = difference >> SamplePredictor.LearningShift;
        weights.A += Along(heard.A, change);
        weights.B += Along(heard.B, change);
        weights.C += Along(heard.C, change);
        weights.D += Along(heard.D, change);
        heard = (heard.B, heard.C, heard.D, sample);
    }

    /// <summary>Turns the change round where the sample lies below zero.</summary>
    private static Vector512<int> Along(Vector512<int> sample, Vector512<int> change)
    {
        var isBelow = sample >> 31;
        return (change ^ isBelow) - isBelow;
    }
}
