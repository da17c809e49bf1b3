using Qel.Engine;

namespace Qel.Game;

/// <summary>One page of the gallery: its name and what builds its objects anew.</summary>
public sealed record Page(string Name, Func<IEnumerable<SceneObject>> Build);
