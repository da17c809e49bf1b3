namespace Qel.Client.App;

/// <summary>While anybody bans it, the home screen doesn't listen to the back key.</summary>
public sealed partial class HomeSequence : SingletonBehaviour<HomeSequence>
{
    private const int None = -1;

    private static readonly ReferenceCounter _requestBanBackKeyUser = new();

    /// <summary>Answers the number of the request.</summary>
    public static int PushBanBackKeyStack(object requester) => _requestBanBackKeyUser.AddReference(requester);

    /// <summary>Answers what a caller keeps when it holds no request.</summary>
    public static int PopBanBackKeyStack(int requestNum)
    {
        _requestBanBackKeyUser.RemoveReference(requestNum);
        return None;
    }

    public static void PopBanBackKeyStack(object requester)
    {
        _requestBanBackKeyUser.RemoveReference(requester);
        _requestBanBackKeyUser.RemoveOutOfReference();
    }

    public static void PopBanBackKeyStackAll(object requester)
    {
        _requestBanBackKeyUser.RemoveReferenceAll(requester);
        _requestBanBackKeyUser.RemoveOutOfReference();
    }

    /// <summary>For a look at the number of bans.</summary>
    public static int ShowBanBackKeyRequester() => _requestBanBackKeyUser.Referencecount;
}
