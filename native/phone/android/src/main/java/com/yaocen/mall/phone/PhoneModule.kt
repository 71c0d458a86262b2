package com.yaocen.mall.phone

import android.content.Context
import android.database.sqlite.SQLiteDatabase
import android.database.sqlite.SQLiteOpenHelper
import android.location.Geocoder
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext
import java.util.Locale
import kotlin.concurrent.thread

/** Slow work runs on threads of its own, because requests wait for the one thread that all Expo modules share. */
class PhoneModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("Phone")

    /** Returns the names from the province down. They are Chinese even if the phone uses another language. */
    AsyncFunction("getPlaceNames") Coroutine { latitude: Double, longitude: Double ->
      withContext(Dispatchers.IO) {
        val place = Geocoder(context, Locale.CHINA).getFromLocation(latitude, longitude, 1)?.firstOrNull()
        listOfNotNull(place?.adminArea, place?.locality, place?.subAdminArea, place?.subLocality)
      }
    }

    Function("canOpenStorage") {
      val storage = SimpleStorage(context)
      runCatching { storage.writableDatabase }.also { storage.close() }.isSuccess
    }

    // Delete the copies that earlier runs have left, because nothing shows them any more.
    OnCreate { deletePickedImages() }
    Function("deletePickedImages") { deletePickedImages() }
  }

  /**
   * Deletes the app's copies of all photos that the user has picked, in the background. Expo's image picker and
   * manipulator keep them in the cache. Web views keep them in the external folder, which may also contain files of
   * other packages.
   */
  private fun deletePickedImages() {
    val phone = context
    thread {
      phone.cacheDir.resolve("ImagePicker").deleteRecursively()
      phone.cacheDir.resolve("ImageManipulator").deleteRecursively()
      phone.getExternalFilesDir(null)?.listFiles { file -> FROM_WEB_VIEW.matches(file.name) }?.forEach { it.delete() }
    }
  }
}

private val FROM_WEB_VIEW = Regex("image-.*\\.jpg|video-.*\\.mp4")

/**
 * Creates AsyncStorage's database in the same way as AsyncStorage. If this fails, for example because the phone is full,
 * AsyncStorage would crash the app.
 */
private class SimpleStorage(context: Context) : SQLiteOpenHelper(context, "RKStorage", null, 1) {
  override fun onCreate(database: SQLiteDatabase) =
    database.execSQL("CREATE TABLE catalystLocalStorage (key TEXT PRIMARY KEY, value TEXT NOT NULL)")

  override fun onUpgrade(database: SQLiteDatabase, from: Int, to: Int) = Unit
}
