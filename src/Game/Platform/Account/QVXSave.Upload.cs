namespace Segno.Game;

// Sends the player's data to his account: one copy at a time, and after it at most one more, which has all that changed meanwhile.
public sealed partial class QVXSave
{
    private bool isCloudSaveWorking;
    private bool isNextSyncInQueue;

    private void SendOrQueue()
    {
        // Until it is settled which copy holds, none is sent.
        if (isLoadingFromCloud) return;
        if (isCloudSaveWorking) isNextSyncInQueue = true;
        else UploadRecord();
    }

    private void UploadRecord()
    {
        if (!QVXSDKBindings.QVXSMSIsLogin()) return;
        isCloudSaveWorking = true;
        if (!QVXSDKBindings.QVXSMSSaveUserData(SaveRecord.Format(record))) HandleSaveCloudSaveFail();
    }

    private void HandleSaveCloudSaveSuccess()
    {
        isCloudSaveWorking = false;
        if (!isNextSyncInQueue) return;
        isNextSyncInQueue = false;
        UploadRecord();
    }

    // Data that was not taken goes with the next change.
    private void HandleSaveCloudSaveFail()
    {
        if (isCloudSaveWorking) Log.Error("##CLOUD Nie zapisało danych!");
        HandleSaveCloudSaveSuccess();
    }
}
