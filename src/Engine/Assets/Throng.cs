using System.Numerics;

namespace Qel.Engine;

/// <summary>Many of one figure, all in the same motion, with their places.</summary>
public sealed record Throng(string Figure, string Clip, IReadOnlyList<Matrix4x4> Places);
