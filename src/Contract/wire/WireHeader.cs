namespace Brinecast.Contract;

public static class WireHeader
{
    public const string FFT = "fft";           // the token that a login brings, and that all further requests carry

    // How many of these wait for the player. While there are any, the client marks the button that leads to them.
    public const string NTF_GB = "ntf-gb";     // mails
    public const string NTF_MS = "ntf-ms";     // mission rewards
    public const string NTF_CL = "ntf-cl";     // collection rewards
    public const string NTF_PF = "ntf-pf";     // results of partner fishing

    public const string NextFreeGift = "Next-Free-Gift";    // seconds until a watched video pays again

    public const string RequestId = "Request-Id";           // the same when a request is sent again, so that nothing is done twice
    public const string InstallSecret = "Install-Secret";   // comes with a login, and proves that the account belongs to this installation
}
