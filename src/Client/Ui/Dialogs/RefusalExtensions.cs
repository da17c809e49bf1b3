using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>How the player hears that the server hasn't done something.</summary>
public static class RefusalExtensions
{
    extension<TReply>(ServerCall<TReply> call) where TReply : class, IProtocolCommonResponse
    {
        /// <summary>Says why in a window. Ends when the player has read it.</summary>
        public IEnumerator TellRefusal(
            MstMessageEnum title = MstMessageEnum.Error, DialogManager.DialogType type = DialogManager.DialogType.System) =>
            DialogManager.Tell(title, call.Refusal, type);
    }
}
