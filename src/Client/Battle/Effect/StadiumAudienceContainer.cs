namespace Qel.Client.App;

/// <summary>Who sits where in a stadium, in groups that are each drawn in one go.</summary>
public sealed class StadiumAudienceContainer
{
    public StadiumAudienceContainer(IEnumerable<Throng> throngs) => Audiences =
    [
        .. from throng in throngs
           select new Audience
           {
               MeshType = Enum.Parse<MeshType>(throng.Figure),
               AnimationType = Enum.Parse<AnimationType>(throng.Clip),
               Matrices = [.. throng.Places],
           },
    ];

    /// <summary>Figures that can sit there.</summary>
    public enum MeshType
    {
        Male,
        Female,
        MuscleMan,
        Mouse,
        TrumpSword,
        KnightTable,
        Pig,
        Wolf,
    }

    public enum AnimationType
    {
        Idle,
        Stun,
        Support,
    }

    public IReadOnlyList<Audience> Audiences { get; }

    /// <summary>Neighbours then aren't in step with each other.</summary>
    public void Shuffle(Random dice)
    {
        foreach (var audience in Audiences)
            dice.Shuffle(audience.Matrices);
    }

    /// <summary>Figures of one kind that do the same, one a little later than the other.</summary>
    public sealed class Audience
    {
        private const float Stagger = 0.03f;

        public MeshType MeshType { get; init; }

        public AnimationType AnimationType { get; init; }

        /// <summary>Where they sit.</summary>
        public Matrix4x4[] Matrices { get; init; } = [];

        /// <summary>The stretch of the figure's poses that they go through again and again, in seconds.</summary>
        public float BeginFrame { get; set; }

        public float EndFrame { get; set; }

        /// <summary>Where in it each of them is.</summary>
        public float[] AnimationInfos { get; private set; } = [];

        public void Begin()
        {
            AnimationInfos = new float[Matrices.Length];
            var offset = 0f;
            foreach (ref var info in AnimationInfos.AsSpan())
            {
                if (BeginFrame + offset > EndFrame)
                    offset = 0;
                info = BeginFrame + offset;
                offset += Stagger;
            }
        }

        public void Advance(float seconds)
        {
            foreach (ref var info in AnimationInfos.AsSpan())
            {
                info += seconds;
                if (info > EndFrame)
                    info = BeginFrame + (info - EndFrame);
            }
        }
    }
}
