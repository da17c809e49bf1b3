using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>A card pack's box beside all that is in it. Every window that tells about a pack shows this.</summary>
public sealed class CardPackContents : QelElement
{
    /// <param name="data">What the pack holds.</param>
    /// <param name="pack">The player's own, if he has it.</param>
    public void Init(CardPackMstData data, CardPackDataModel? pack = null) => throw new NotImplementedException();
}
