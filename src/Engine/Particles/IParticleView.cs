namespace Qel.Engine;

/// <summary>Shows the particles of an emitter on the same object.</summary>
internal interface IParticleView
{
    /// <summary>The particles have moved.</summary>
    void Refresh();
}
