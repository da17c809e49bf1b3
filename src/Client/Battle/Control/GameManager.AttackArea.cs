namespace Qel.Client.App;

public sealed partial class GameManager
{
    /// <summary>Whose units an area concerns.</summary>
    public enum TargetType
    {
        My,
        Enemy,
    }

    /// <summary>A part of the field that an attack would reach, while the player aims it.</summary>
    public class AttackArea
    {
        public enum AreaShape
        {
            Circle,

            /// <summary>The half toward <see cref="Vector"/>.</summary>
            CircleHalf,

            /// <summary>A strip that ends in a half circle.</summary>
            CapsuleHalf,

            /// <summary>A rectangle along the field.</summary>
            ParallelRect,
        }

        public AreaShape Shape { get; init; }

        /// <summary>Centre, or the start of a strip.</summary>
        public Vector3 Position { get; init; }

        public Vector3 Vector { get; init; }

        /// <summary>Of a rectangle its width.</summary>
        public float Radius { get; init; }

        /// <summary>Length of a strip, depth of a rectangle.</summary>
        public float Height { get; init; }

        public MstAttackAreaEnum AttackAreaType { get; init; }

        public MstAttackTargetEnum AttackTargetType { get; init; }

        public TargetType TargetType { get; init; }

        public bool DrawUnitOnly { get; init; }

        public bool TowerOnly { get; init; }

        /// <summary>Whether something of that size at that place would be hit.</summary>
        public bool InArea(Vector3 position, float size) => Shape switch
        {
            AreaShape.Circle => Vector3.Distance(position, Position) < Radius + size,
            AreaShape.CircleHalf => InHalfCircle(position, size),
            AreaShape.CapsuleHalf => InStrip(position, size),
            _ => InRectangle(position, size),
        };

        private bool InHalfCircle(Vector3 position, float size)
        {
            // What stands behind the line is hit if it reaches over it.
            if (Vector3.Dot(Vector, position - Position) < 0)
                position += Vector3.Normalize(Vector) * size;
            return Vector3.Dot(Vector, position - Position) >= 0 && Vector3.Distance(position, Position) < Radius + size;
        }

        private bool InStrip(Vector3 position, float size)
        {
            var direction = Vector3.Normalize(Vector);
            var along = Vector3.Dot(position - Position, direction);
            return along >= 0
                && Vector3.Distance(Position + direction * MathF.Min(along, Height), position) <= Radius + size;
        }

        private bool InRectangle(Vector3 position, float size)
        {
            var beyond = new Vector2(
                MathF.Max(MathF.Abs(position.X - Position.X) - Radius / 2, 0),
                MathF.Max(MathF.Abs(position.Z - Position.Z) - Height / 2, 0));
            return beyond.Length() <= size;
        }
    }

    /// <summary>An area of whose targets only the nearest to a point counts.</summary>
    public sealed class NearTgtArea : AttackArea
    {
        public Vector3 BasePosition { get; init; }

        public float GetLengthFromBasePosition(Vector3 position) => Vector3.Distance(BasePosition, position with { Y = 0 });
    }
}
